export { GiveawayScreen as default } from '@/features/giveaways';
