export { CampaignStack as default } from '@/features/campaign';
