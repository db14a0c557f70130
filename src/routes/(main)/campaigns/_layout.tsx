export { CampaignStack as default } from '@/shell/layouts/stacks';
