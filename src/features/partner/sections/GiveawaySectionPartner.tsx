import { router } from 'expo-router';

import { type FeedItem, useGetEnrichedBenefits } from '@/data';
import { Box, type RowFlag, Text } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { GiveawaySection, type SectionReports, reportingAt } from '@/sections';

import { brandMarkup } from '../brandMarkup';
import { usePartnerScreenAnalytics } from '../usePartnerScreenAnalytics';

interface Props {
  isVisible: RowFlag;
  giveawaysIds: string[];
  partnerId: string;
  brandName: string;
}

const describe = ({ benefit, partner }: FeedItem) => ({
  placement: 'partner-giveaways',
  feedType: 'partner-feed',
  contentName: benefit?.displayName ?? '',
  contentType: benefit?.type ?? 'benefit',
  benefitId: benefit?.id ?? '',
  partnerId: partner?.id ?? '',
  shoppable: 'shoppable',
});

const reports: SectionReports<FeedItem> = {
  seen: (item) => ({ ...describe(item), isSaveable: 'FALSE' }),
  pressed: (press) => (press.type === 'content' ? { ...describe(press.item), linkDestination: '' } : undefined),
};

export function GiveawaySectionPartner({ isVisible, giveawaysIds, partnerId, brandName }: Props) {
  const { t } = useTranslation();
  const { trackImpression } = usePartnerScreenAnalytics({ partnerId });
  const states = useGetEnrichedBenefits({ benefitIds: giveawaysIds });
  // One that is loading gets an empty card.
  const giveaways = states.flatMap(({ data, stage }): FeedItem[] => (data ? [data] : stage === 'loading' ? [{}] : []));

  return (
    <GiveawaySection
      {...reportingAt(undefined, trackImpression, reports)}
      isVisible={isVisible}
      giveaways={giveaways}
      hasFailures={states.some(({ stage }) => stage === 'unreachable')}
      cardOrientation="horizontal"
      sectionHeader={
        <Box flexDirection="row" alignItems="center" gap="s2" marginTop="s4" paddingBottom="s3">
          <Icons.GiftIcon color="rgba(0, 0, 0, .7)" width={24} height={24} />
          <Text
            color="secondary"
            fontSize={18}
            lineHeight={22}
            paddingTop="s1"
            flex={1}
            renderTags
            accessibilityRole="header"
          >
            {t('PartnerPage.GiveawaysFromBrand', { brand: brandMarkup(brandName) })}
          </Text>
        </Box>
      }
      onOpen={(href) => router.push(href)}
    />
  );
}
