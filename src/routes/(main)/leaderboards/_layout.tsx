export { LeaderboardStack as default } from '@/features/leaderboards';
