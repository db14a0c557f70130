import { router } from 'expo-router';

import { GiveawayCard, GiveawayTag, PerkCard, TILE_HEIGHT, TILE_WIDTH } from '@/cards';
import { type Benefit, stageOf, useGetPartnerBenefits } from '@/data';
import { Box, HorizontalCarousel, Text, theme } from '@/design-system';
import { partnerHref } from '@/links';
import { useTranslation } from '@/locales';
import { type SectionReports, type TrackImpression, reportingAt } from '@/sections';

import type { ShownGiveaway } from '../shownGiveaway';

/** Below the giveaway itself. */
const PLACE = 1;

const describe = ({ id, type, partnerId }: Benefit) => ({
  feedType: 'latest-benefits',
  placement: 'giveaway partner benefit',
  benefitId: id,
  contentType: type ?? 'benefit',
  partnerId: partnerId ?? '',
  shoppable: 'shoppable',
});

const reports: SectionReports<Benefit> = {
  seen: (item) => ({ ...describe(item), contentName: item.displayName ?? '' }),
  pressed: (press) =>
    press.type === 'content'
      ? { ...describe(press.item), contentName: press.item.displayName, linkDestination: '' }
      : undefined,
};

interface Props {
  giveaway: ShownGiveaway;
  trackImpression: TrackImpression;
}

/** What else the brand has. */
export function AdditionalBenefitsContent({ giveaway, trackImpression }: Props) {
  const { t } = useTranslation();
  const { id: giveawayId, partnerId, partnerDisplayName, partnerLogoUrl } = giveaway;
  const query = useGetPartnerBenefits({ partnerId });
  const { data: benefits } = query;
  const { onItemsImpressionChanged, onPress } = reportingAt(PLACE, trackImpression, reports);
  if (stageOf(query) !== 'loading' && !benefits?.length) return null;

  /** In the place of this giveaway: Back leads to where it was opened. */
  function open(item: Benefit, index: number) {
    onPress({ type: 'content', item, index });
    if (item.type === 'competition') router.replace({ pathname: '/giveaways/[id]', params: { id: item.id } });
    else router.replace(partnerHref(partnerId, item.id));
  }

  return (
    <Box variant="constrainMaxWidth">
      <Text variant="sub_title_medium" paddingBottom="s4" paddingTop="s6" accessibilityRole="header">
        {t('AppTerms.MoreFrom', { partner: partnerDisplayName })}
      </Text>
      <Box variant="fullBleed">
        <HorizontalCarousel
          resetScrollOnDataChange
          data={benefits?.filter(({ id }) => id !== giveawayId)}
          keyExtractor={({ id }, index) => `${id}_${index}`}
          contentContainerStyle={{ paddingBottom: theme.spacing.s8 }}
          onItemsImpressionChanged={onItemsImpressionChanged}
          ListEmptyComponent={<Box minWidth={TILE_WIDTH} minHeight={TILE_HEIGHT.default} />}
          renderItem={({ item, index }) => {
            const card = { imageUrl: item.defaultImageUrl, title: partnerDisplayName, partnerLogoUrl };
            return item.type === 'competition' ? (
              <GiveawayCard {...card} tag={<GiveawayTag benefit={item} />} onPress={() => open(item, index)} />
            ) : (
              <PerkCard {...card} text={item.displayName ?? ''} onPress={() => open(item, index)} />
            );
          }}
        />
      </Box>
    </Box>
  );
}
