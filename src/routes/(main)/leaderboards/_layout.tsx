export { LeaderboardStack as default } from '@/shell/stacks';
