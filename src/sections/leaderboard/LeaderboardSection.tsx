import { LeaderboardList, LeaderboardRail, TILE_HEIGHT } from '@/cards';
import { useGetRecommendations } from '@/data';
import { Box, SectionTitle, SectionTitleIconContainer, theme, useIsOnDarkBackground } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { toRouteParam } from '@/links';
import { useTranslation } from '@/locales';

import { type BenefitItem, recommendedItems } from '../parts/benefits/benefitItems';
import { openBenefit } from '../parts/benefits/openBenefit';
import { usePersonalisation } from '../parts/benefits/usePersonalisation';
import type { SectionHost } from '../section';

export type LeaderboardSectionProps = {
  title: string;
  source: { recommendationId: string; bloomreachAnonUserId?: string | null };
  section: { variant: 'leaderboard' | 'rail'; size: number };
  /** The whole leaderboard, on a screen of its own, which knows how long one usually is. */
  list: { size?: number | null; headerColour?: string | null };
};

/** Of the whole board, which takes its room before it has loaded: what lies below would jump. */
const ROW_HEIGHT = 72;

function SectionLeaderboardIcon() {
  const color = theme.colors[useIsOnDarkBackground() ? 'white' : 'slate_grey'];
  return (
    <SectionTitleIconContainer style={{ backgroundColor: 'transparent', padding: 0 }}>
      <Icons.Cup width={32} height={32} color={color} />
    </SectionTitleIconContainer>
  );
}

export function LeaderboardSection({
  title,
  source,
  section,
  list,
  isVisible,
  onItemsImpressionChanged,
  onPress,
  onOpen,
}: LeaderboardSectionProps & SectionHost<BenefitItem>) {
  const { t } = useTranslation();
  const { recommendationId } = source;
  const anonUserId = source.bloomreachAnonUserId || undefined;
  const { isAllowed } = usePersonalisation({ anonUserId });
  const { result: recommended } = useGetRecommendations({
    recommendationId,
    size: section.size,
    fillWithRandom: false,
    anonUserId,
    enabled: isAllowed,
    combine: recommendedItems,
  });
  const board = {
    isVisible,
    onItemsImpressionChanged,
    onPress: ({ item, index }: { item: BenefitItem; index: number }) =>
      openBenefit(item.data, onOpen, () => onPress?.({ type: 'content', item, index })),
  };

  function seeAll() {
    onPress?.({ type: 'see-all', linkDestination: `/leaderboards/${recommendationId}` });
    onOpen({
      pathname: '/leaderboards/[id]',
      params: {
        id: recommendationId,
        title: toRouteParam(title),
        size: list.size ? String(list.size) : undefined,
        bloomreachAnonUserId: anonUserId || undefined,
        backgroundColor: list.headerColour || undefined,
      },
    });
  }

  // The service's answer stays cached after the member has withdrawn their consent.
  if (!isAllowed || recommended?.length === 0) return null;
  const isWhole = section.variant === 'leaderboard';
  return (
    <Box>
      <Box gap="s4" paddingVertical="s4">
        <SectionTitle
          title={title}
          icon={<SectionLeaderboardIcon />}
          actionTitle={isWhole ? t('PerkTerms.HomepageComponentLinks') : undefined}
          onPressAction={seeAll}
        />
      </Box>
      {isWhole ? (
        <Box
          marginBottom="s8"
          borderRadius={8}
          overflow="hidden"
          backgroundColor="white"
          minHeight={recommended ? undefined : section.size * ROW_HEIGHT}
          style={{ boxShadow: theme.elevations[2] }}
        >
          {recommended && <LeaderboardList {...board} data={recommended} scrollEnabled={false} />}
        </Box>
      ) : (
        <Box marginBottom="s8" minHeight={TILE_HEIGHT.compact}>
          {recommended && <LeaderboardRail {...board} data={recommended} />}
        </Box>
      )}
    </Box>
  );
}
