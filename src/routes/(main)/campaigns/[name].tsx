export { CampaignScreen as default } from '@/features/campaign';
