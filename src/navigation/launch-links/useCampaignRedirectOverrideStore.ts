import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { jsonStorage, persistedStorage } from '@/storage';

interface CampaignOverride {
  overriddenCampaignName?: string;
  setOverriddenCampaignName(name?: string): void;
}

/** A campaign page that staff open at launch in place of the region's. */
export const useCampaignRedirectOverrideStore = create<CampaignOverride>()(
  persist((set) => ({ setOverriddenCampaignName: (overriddenCampaignName) => set({ overriddenCampaignName }) }), {
    name: 'useCampaignRedirectOverrideStore-storage',
    storage: jsonStorage(persistedStorage),
  }),
);
