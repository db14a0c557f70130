export { GamesStack as default } from '@/shell/stacks';
