export { LeaderboardStack as default } from '@/shell/layouts/stacks';
