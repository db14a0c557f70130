export { CampaignScreen } from './CampaignScreen';
export { CampaignStack } from './CampaignStack';
