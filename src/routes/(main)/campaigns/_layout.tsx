export { CampaignStack as default } from '@/shell/stacks';
