export { GiveawayStack as default } from '@/shell/stacks';
