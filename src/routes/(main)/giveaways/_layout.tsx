export { GiveawayStack as default } from '@/features/giveaways';
