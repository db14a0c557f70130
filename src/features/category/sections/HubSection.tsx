import { prependFeedFilters, refetchMissing } from '@/data';
import { Box, HorizontalCarousel, SectionTitle, UnreachableNotice, theme } from '@/design-system';
import { useTranslation } from '@/locales';
import {
  type BenefitItem,
  BenefitRow,
  CarouselTile,
  HUB_SIZE,
  type SectionHost,
  type SectionKind,
  buildCarouselConfig,
  hub,
  openBenefit,
  useCarouselCardWidth,
} from '@/sections';

import { useBenefitFeed } from '../grid/useBenefitFeed';

export type HubSectionProps = {
  title: string;
  feedName: string;
  /** Name of the category. */
  data: { filter: string };
  /** One row of tall cards, or two of wide ones. */
  variant: 'portrait' | 'horizontal';
};

type HubItem = BenefitItem & { linkDestination?: string };

const TRACKING_PLACEMENT = 'hub-section';

/** The best offer of each brand in a category. */
function HubSection({
  title,
  feedName,
  data: { filter },
  variant,
  onPress,
  onOpen,
  ...host
}: HubSectionProps & SectionHost<HubItem>) {
  const { t } = useTranslation();
  const cardWidth = useCarouselCardWidth();
  const { items, isUnreachable } = useBenefitFeed({
    feedName,
    feedParams: { filters: prependFeedFilters(filter), pageSize: HUB_SIZE },
  });
  const context = { personalised: 'false', source: 'feed', feedName };

  function open(item: HubItem, index: number) {
    if (!item.data.partner) return;
    openBenefit(item.data, onOpen, (linkDestination) =>
      onPress?.({ type: 'content', item: { ...item, linkDestination }, index }),
    );
  }

  function seeAll() {
    const linkDestination = `/categories/${filter}` as const;
    onPress?.({ type: 'see-all', linkDestination });
    onOpen(linkDestination);
  }

  const carousels = {
    portrait: (
      <BenefitRow
        {...host}
        items={items}
        testIDPrefix="hub-section-perk-card"
        trackingPlacement={TRACKING_PLACEMENT}
        context={context}
        onPressItem={open}
      />
    ),
    horizontal: (
      <Box variant="fullBleed">
        <HorizontalCarousel
          {...host}
          resetScrollOnDataChange
          data={items}
          {...buildCarouselConfig(cardWidth)}
          keyExtractor={({ data }, index) => `${data.benefit?.id}_${index}`}
          contentContainerStyle={{ paddingBottom: theme.spacing.s8 }}
          renderItem={({ item, index }) => (
            <CarouselTile
              item={item}
              testID={`hub-section-perk-card-${index}`}
              trackingPlacement={TRACKING_PLACEMENT}
              context={context}
              onPress={() => open(item, index)}
            />
          )}
        />
      </Box>
    ),
  };

  return (
    <Box>
      <Box paddingTop="s6" paddingBottom="s4">
        <SectionTitle title={title} actionTitle={t('PerkTerms.HomepageComponentLinks')} onPressAction={seeAll} />
      </Box>
      {items.length > 0 && carousels[variant]}
      {items.length === 0 && isUnreachable && <UnreachableNotice onRetry={refetchMissing} />}
    </Box>
  );
}

export const subCategoryHub: SectionKind<HubSectionProps, HubItem> = {
  blocks: [],
  Section: HubSection,
  reports: ({ props, ...section }) => hub.reports!({ ...section, props: { ...props, personalised: false } }),
};
