import { randomUUID } from 'expo-crypto';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { jsonStorage, persistedStorage } from '@/storage';

interface AppStats {
  /** Stays the same until the app's data are cleared. */
  installUniqueId: string;
  timesUserOpenedApp: number;
  numberOfPerksTriggered: number;
  timesStoreReviewShown: number;
  totalSessionsForUser: number;
  lastTimePerkTriggered?: string;
  lastTimeStoreReviewShown?: string;
  lastTimeRecordedError?: string;
  lastTimeSessionStarted?: string;
}

interface AppStatsActions {
  incrementTimesUserOpenedApp(): void;
  incrementNumberOfPerksTriggered(): void;
  /** Gives the new total. */
  incrementTotalSessionsForUser(): number;
  incrementTimesStoreReviewShown(): void;
  recordLastTimeRecordedError(): void;
}

const now = () => new Date().toISOString();

/** How this installation has been used. */
export const useAppStatsStore = create<AppStats & AppStatsActions>()(
  persist(
    (set, get) => ({
      installUniqueId: randomUUID(),
      timesUserOpenedApp: 0,
      numberOfPerksTriggered: 0,
      timesStoreReviewShown: 0,
      totalSessionsForUser: 0,
      incrementTimesUserOpenedApp: () => set((stats) => ({ timesUserOpenedApp: stats.timesUserOpenedApp + 1 })),
      incrementNumberOfPerksTriggered: () =>
        set((stats) => ({ numberOfPerksTriggered: stats.numberOfPerksTriggered + 1, lastTimePerkTriggered: now() })),
      incrementTotalSessionsForUser: () => {
        set((stats) => ({ totalSessionsForUser: stats.totalSessionsForUser + 1, lastTimeSessionStarted: now() }));
        return get().totalSessionsForUser;
      },
      incrementTimesStoreReviewShown: () =>
        set((stats) => ({ timesStoreReviewShown: stats.timesStoreReviewShown + 1, lastTimeStoreReviewShown: now() })),
      recordLastTimeRecordedError: () => set({ lastTimeRecordedError: now() }),
    }),
    { name: 'useAppStatsStore-storage', storage: jsonStorage(persistedStorage) },
  ),
);
