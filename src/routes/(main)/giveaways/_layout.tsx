export { GiveawayStack as default } from '@/shell/layouts/stacks';
