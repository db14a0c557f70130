export { LeaderboardList, type LeaderboardListProps } from './LeaderboardList';
export { LeaderboardRail, type LeaderboardRailProps } from './LeaderboardRail';
export type { LeaderboardItem } from './leaderboardItem';
