export { LeaderboardScreen } from './LeaderboardScreen';
export { LeaderboardStack } from './LeaderboardStack';
