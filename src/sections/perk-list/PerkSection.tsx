import { useGetEnrichedFeed, useGetList } from '@/data';
import { Box, SectionTitle } from '@/design-system';
import { useTranslation } from '@/locales';

import { BenefitRow } from '../parts/benefits/BenefitRow';
import { type BenefitItem, LOADING_ITEM, feedItems } from '../parts/benefits/benefitItems';
import { openBenefit } from '../parts/benefits/openBenefit';
import type { SectionHost } from '../section';

export type PerkSectionProps = {
  /** The list's own title unless given. */
  title?: string;
  /** Without the "list-" that its feed has in front. */
  listName: string;
};

export type PerkSectionItem = BenefitItem & { linkDestination?: string };

/** A curated list. */
export function PerkSection({
  title,
  listName,
  onPress,
  onOpen,
  ...host
}: PerkSectionProps & SectionHost<PerkSectionItem>) {
  const { t } = useTranslation();
  const feedName = `list-${listName}`;
  const { data: list } = useGetList({ listId: listName });
  const [{ results: items }] = useGetEnrichedFeed({
    feedName,
    feedParams: { pageSize: 10 },
    placeholderData: LOADING_ITEM,
    combine: feedItems,
  });

  function seeAll() {
    const linkDestination = `/lists/${listName}` as const;
    onPress?.({ type: 'see-all', linkDestination });
    onOpen(linkDestination);
  }

  if (items.length === 0) return null;
  return (
    <Box>
      <Box paddingTop="s6" paddingBottom="s4">
        <SectionTitle
          testID="home-perk-list-see-all"
          title={title || list?.title || ''}
          actionTitle={t('PerkTerms.HomepageComponentLinks')}
          onPressAction={seeAll}
        />
      </Box>
      <BenefitRow
        {...host}
        items={items}
        testIDPrefix="home-perk-card"
        trackingPlacement="perk-section"
        context={{ personalised: 'false', source: 'feed', feedName }}
        onPressItem={(item, index) =>
          openBenefit(item.data, onOpen, (linkDestination) =>
            onPress?.({ type: 'content', item: { ...item, linkDestination }, index }),
          )
        }
      />
    </Box>
  );
}
