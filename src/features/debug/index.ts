export { AppUpdatesProvider, useAppUpdates } from './AppUpdatesProvider';
export { useCampaignRedirectOverrideStore } from './useCampaignRedirectOverrideStore';
