export { GamesStack as default } from '@/shell/layouts/stacks';
