import type { StoreApi } from 'zustand';

import { useMemberScopedGiveawayEntryStore, useSavedBrandsStore, useSavedOffersStore } from '@/data';
import { useAuth0Store } from '@/identity';
import { useAppStatsStore } from '@/logging';
import {
  useAuthStore,
  useMemberScopedGraduatedModalStore,
  useMemberScopedModalStore,
  useMemberScopedOnboardingFlowStore,
  useOnboardingStore,
  useSearchStore,
} from '@/member';
import { createKeyValueStore } from '@/platform/key-value';
import { usePrivacyStore } from '@/reporting';
import { signIn } from '@/testing/services';

type KeptStore = StoreApi<unknown> & { persist: { rehydrate(): unknown } };

// Names and fields as they lie on the phones of our members: whoever changes one has to bring the old ones over.
it.each<[string, KeptStore, string, object]>([
  [
    'that the landing screen was seen',
    useOnboardingStore,
    'useOnboardingStore-storage',
    { isLandingScreenActioned: true, hasUnAuthenticatedUserBeenAnonymized: true },
  ],
  [
    'the region',
    useAuthStore,
    'useAuthStore-storage',
    { userRegion: 'DE', userLocale: 'de-DE', userRegionOverridden: true },
  ],
  ['recent searches', useSearchStore, 'useSearchStore-storage', { searchTerms: [{ id: 'a', title: 'Shoes' }] }],
  [
    'how the app was used',
    useAppStatsStore,
    'useAppStatsStore-storage',
    { installUniqueId: 'phone', timesStoreReviewShown: 1 },
  ],
  [
    'what the member allows',
    usePrivacyStore,
    'usePrivacyStore-storage',
    { consentStatuses: { ...usePrivacyStore.getState().consentStatuses, uxCam: true }, appTrackingGranted: false },
  ],
  [
    'the journey',
    useMemberScopedOnboardingFlowStore,
    'onboarding-flow-storage/id-ada',
    { hasSeenOnboardingFlow: true },
  ],
  [
    'answers about the status',
    useMemberScopedGraduatedModalStore,
    'graduated-modal-storage/id-ada',
    {
      hasSeenGraduateFakeDoorModal: true,
      hasSeenGraduatedModal: true,
      showWillBecomeGradModal: true,
      expiryAlertsDisabled: true,
      lastSeenReverifyModalDate: '2026-10-01T10:00:00.000Z',
      closeHomeScreenComponent: true,
    },
  ],
  [
    'when prompts were open',
    useMemberScopedModalStore,
    'modal-store-storage/id-ada',
    { lastOpenedAt: { 'notification-opt-in': '2026-10-01T10:00:00.000Z' } },
  ],
  ['giveaways', useMemberScopedGiveawayEntryStore, 'useGiveawayEntryStore-storage/id-ada', { entries: ['g'] }],
  ['saved brands', useSavedBrandsStore, 'useSavedBrandsStore-storage/id-ada', { brands: [{ id: 'b' }] }],
  ['saved offers', useSavedOffersStore, 'useSavedOffersStore-storage/id-ada', { offers: [{ id: 'o' }] }],
])('an update finds what the last release has kept, and keeps it too: %s', async (_, store, name, state) => {
  signIn('ada');
  const phone = createKeyValueStore('stores');
  phone.set(name, JSON.stringify({ state, version: 0 }));
  await store.persist.rehydrate();
  expect(store.getState()).toMatchObject(state);
  phone.remove(name);
  store.setState({});
  expect(JSON.parse(phone.get(name) ?? '{}').state).toMatchObject(state);
});

it('an update finds the member signed in', async () => {
  const state = {
    accessToken: 'access',
    idToken: 'id',
    sub: 'auth0|ada',
    quorvex_id: 'id-ada',
    exp: 5,
    user: { sub: 'a' },
  };
  createKeyValueStore('protected').set('useAuth0Store-storage', JSON.stringify({ state, version: 0 }));
  await useAuth0Store.persist.rehydrate();
  expect(useAuth0Store.getState()).toMatchObject(state);
});
