import { create } from 'zustand';
import { persist, subscribeWithSelector } from 'zustand/middleware';

import { jsonStorage, persistedStorage } from '@/storage';

import { formatQXCookiePreferences, writeWebViewConsentCookie } from './consentCookie';
import { type ConsentStatuses, defaultConsentStatuses } from './consentStatuses';

interface PrivacyState {
  /** The last decisions that the consent platform told. */
  consentStatuses: ConsentStatuses;
  /** The system's permission for tracking; no value until it was first read. */
  appTrackingGranted?: boolean;
}

interface PrivacyActions {
  setConsentStatuses(statuses: ConsentStatuses): void;
  setAppTrackingGranted(isGranted: boolean): void;
  /** The member's choice in the form in which our web pages read it. */
  getAsQXCookiePreferencesString(): string;
  clear(): void;
}

const INITIAL: PrivacyState = { consentStatuses: defaultConsentStatuses, appTrackingGranted: undefined };

/** What the member allows. Everything that reports something asks here first. */
export const usePrivacyStore = create<PrivacyState & PrivacyActions>()(
  subscribeWithSelector(
    persist(
      (set, get) => ({
        ...INITIAL,
        setConsentStatuses: (consentStatuses) => {
          set({ consentStatuses });
          writeWebViewConsentCookie(consentStatuses);
        },
        setAppTrackingGranted: (appTrackingGranted) => set({ appTrackingGranted }),
        getAsQXCookiePreferencesString: () => formatQXCookiePreferences(get().consentStatuses),
        clear: () => {
          set(INITIAL);
          writeWebViewConsentCookie(defaultConsentStatuses);
        },
      }),
      { name: 'usePrivacyStore-storage', storage: jsonStorage(persistedStorage) },
    ),
  ),
);
