import { z } from 'zod';

import { ContentInfoLauncher, PerkCard, TILE_HEIGHT } from '@/cards';
import {
  type EnrichedPlacement,
  type ItemState,
  type PlacementsRequest,
  calculateNavigationTarget,
  useGetEnrichedPlacements,
} from '@/data';
import { Box, HorizontalCarousel, theme } from '@/design-system';
import {
  type SectionHost,
  type SectionKind,
  type SlotItem,
  advertContext,
  advertOf,
  clickUrls,
  impressionUrls,
  readBlock,
  useAreAdvertsOverdue,
  useOnLeaving,
} from '@/sections';

import { analytics, colour, maybeWords, onColour, words } from '../layout/fields';
import { SectionHeading } from './SectionHeading';

type AdSlotSectionProps = Required<Pick<PlacementsRequest, 'placement' | 'keywords' | 'count' | 'uniqueCacheKey'>> & {
  title: string;
  subtitle?: string;
};

const combine = (states: ItemState<EnrichedPlacement | null>[]) => ({
  items: states.flatMap(({ data }) => data ?? []),
  isLoading: states.some(({ stage }) => stage === 'loading'),
});

/** One row of adverts, others at each visit. */
function AdSlotSection({
  title,
  subtitle,
  isVisible,
  onItemsImpressionChanged,
  onPress,
  onOpen,
  ...request
}: AdSlotSectionProps & SectionHost<SlotItem>) {
  const [{ items, isLoading }, refetch] = useGetEnrichedPlacements({ ...request, combine });
  useOnLeaving(() => void refetch());
  const isOverdue = useAreAdvertsOverdue(isLoading);

  function open(item: EnrichedPlacement, index: number) {
    onPress?.({ type: 'content', item, index });
    const target = calculateNavigationTarget(item);
    if (target) onOpen(target);
  }

  if (items.length === 0 && (!isLoading || isOverdue)) return null;
  return (
    <Box>
      <SectionHeading title={title} subtitle={subtitle} />
      <Box variant="fullBleed" minHeight={TILE_HEIGHT.compact + theme.spacing.s8}>
        <HorizontalCarousel
          isVisible={isVisible}
          onItemsImpressionChanged={onItemsImpressionChanged}
          resetScrollOnDataChange
          data={items}
          keyExtractor={({ content }, index) => `${content.benefitId}_${index}`}
          contentContainerStyle={{ paddingBottom: theme.spacing.s8 }}
          renderItem={({ item, index }) => (
            <ContentInfoLauncher contentId={item.id} contentType="placement" context={advertContext(request, item)}>
              <PerkCard
                variant="compact"
                imageUrl={item.content.imageUrl}
                text={item.content.text}
                partnerLogoUrl={item.content.partnerLogoUrl}
                debugAds={item.placementData?.discloseAd}
                onPress={() => open(item, index)}
              />
            </ContentInfoLauncher>
          )}
        />
      </Box>
    </Box>
  );
}

export const adSlot: SectionKind<AdSlotSectionProps, SlotItem> = {
  blocks: [
    readBlock(
      z.object({
        blockType: z.literal('ad-slot'),
        title: words,
        subtitle: maybeWords,
        adSettings: z.object({ placement: z.string(), keywords: words, count: z.number() }),
        visualSettings: z.object({ colour }).nullish(),
        analytics,
      }),
      ({ title, subtitle, adSettings, visualSettings, analytics: { placement } }, { page, number }) => ({
        props: { title, subtitle, ...adSettings, uniqueCacheKey: `campaign-page-section-${number}` },
        analyticsPlacement: `${page}-${placement}`,
        ...onColour(visualSettings?.colour),
      }),
    ),
  ],
  Section: AdSlotSection,
  reports({ analyticsPlacement }) {
    const describe = (item: SlotItem) => ({
      contentName: item.content?.name ?? '',
      placement: analyticsPlacement,
      benefitId: item.content?.benefitId ?? '',
      contentType: item.content?.type ?? 'content highlight',
      partnerId: item.content?.partnerId ?? '',
      shoppable: 'shoppable',
      ...advertOf(item),
      adId: item.placementData?.adId ?? '',
    });
    return {
      seen: (item) => ({ ...describe(item), ...impressionUrls(item), isSaveable: 'FALSE' }),
      pressed: (press) =>
        press.type === 'content'
          ? { ...describe(press.item), ...clickUrls(press.item), linkDestination: press.item.content?.link ?? '' }
          : undefined,
    };
  },
};
