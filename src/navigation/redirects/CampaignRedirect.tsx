import { router } from 'expo-router';
import { useCallback } from 'react';

import { useCampaignStore } from '../launch-links/useCampaignStore';
import { useOnFocus } from './useOnFocus';

/** Opens a campaign page, once in each run of the app. */
export function CampaignRedirect({ url }: { url: string }) {
  const hasSeenCampaign = useCampaignStore((state) => state.hasSeenCampaignOnLaunch);
  useOnFocus(
    'Redirection Error:',
    useCallback(() => {
      if (hasSeenCampaign) return;
      router.navigate(url);
      useCampaignStore.getState().setHasSeenCampaignOnLaunch(true);
    }, [hasSeenCampaign, url]),
  );
  return null;
}
