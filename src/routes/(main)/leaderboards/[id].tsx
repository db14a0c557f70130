export { LeaderboardScreen as default } from '@/features/leaderboards';
