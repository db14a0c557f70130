import { useMemo } from 'react';

import { type FeedItem, useGetEnrichedBenefits, useGetEnrichedFeed, useMemberScopedGiveawayEntryStore } from '@/data';
import { Box, SectionTitle, SectionTitleIconContainer, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

import type { SectionHost } from '../section';
import { GiveawaySection } from './GiveawaySection';
import { listGiveaways, placeholderData } from './listGiveaways';

export type GiveawaySectionHomeProps = SectionHost<FeedItem> & { title?: string };

const feed = { feedName: 'latest-benefits', feedParams: { pageSize: 10, filters: 'giveaway' }, placeholderData };

export function GiveawaySectionHome({ title, ...section }: GiveawaySectionHomeProps) {
  const { t } = useTranslation();
  const entries = useMemberScopedGiveawayEntryStore((state) => state.entries);
  const [{ results, isUnreachable }] = useGetEnrichedFeed(feed);
  const entered = useGetEnrichedBenefits({ benefitIds: entries });
  // The carousel goes back to its start whenever it gets another list.
  const giveaways = useMemo(() => listGiveaways(results, entered, entries), [results, entered, entries]);

  return (
    <GiveawaySection
      {...section}
      giveaways={giveaways}
      hasFailures={isUnreachable || [...results, ...entered].some(({ stage }) => stage === 'unreachable')}
      sectionHeader={
        <Box paddingVertical="s4">
          <SectionTitle
            title={title ?? t('SANTerms.PostTypeGiveaways')}
            icon={
              <SectionTitleIconContainer style={{ backgroundColor: theme.colors.brand_acid_green }}>
                <Icons.GiftIcon width={24} height={24} color="rgba(0, 0, 0, .7)" />
              </SectionTitleIconContainer>
            }
          />
        </Box>
      }
    />
  );
}
