import { create } from 'zustand';

interface CampaignAtLaunch {
  hasSeenCampaignOnLaunch: boolean;
  /** A link has opened a screen in this run of the app, so no campaign page comes in its way. */
  hasDeepLinkBeenHandled?: boolean;
  setHasSeenCampaignOnLaunch(hasSeen: boolean): void;
  setHasDeepLinkBeenHandled(hasBeenHandled: boolean): void;
}

/** Whether the campaign page still has to open in this run of the app. */
export const useCampaignStore = create<CampaignAtLaunch>()((set) => ({
  hasSeenCampaignOnLaunch: false,
  hasDeepLinkBeenHandled: undefined,
  setHasSeenCampaignOnLaunch: (hasSeenCampaignOnLaunch) => set({ hasSeenCampaignOnLaunch }),
  setHasDeepLinkBeenHandled: (hasDeepLinkBeenHandled) => set({ hasDeepLinkBeenHandled }),
}));
