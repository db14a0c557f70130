import { act } from '@testing-library/react-native';

import {
  useMemberScopedGraduatedModalStore,
  useMemberScopedModalStore,
  useMemberScopedOnboardingFlowStore,
} from '@/member';
import { renderData } from '@/testing/renderData';
import { serve, signIn } from '@/testing/services';

import { useMemberScopedGiveawayEntryStore } from './giveaways/giveawayEntryStore';
import { useSavedBrandsStore, useSavedOffersStore } from './saved/savedStores';
import { useInitaliseData } from './useInitaliseData';

const kept = () => ({
  entries: useMemberScopedGiveawayEntryStore.getState().entries,
  brands: useSavedBrandsStore.getState().brands,
  offers: useSavedOffersStore.getState().offers,
  hasSeenJourney: useMemberScopedOnboardingFlowStore.getState().hasSeenOnboardingFlow,
  wantsNoAlerts: useMemberScopedGraduatedModalStore.getState().expiryAlertsDisabled,
  prompt: useMemberScopedModalStore.getState().modal,
});

it('a member finds what the phone keeps for them, and nothing of whoever used it before', async () => {
  serve({});
  signIn('ada');
  renderData(() => useInitaliseData({ withPrefetching: false }));
  const nothing = kept();
  useMemberScopedGiveawayEntryStore.getState().addGiveawayEntry('g1');
  useSavedBrandsStore.getState().addBrand({ id: 'b1' });
  useSavedOffersStore.getState().addOffer({ id: 'o1' });
  useMemberScopedOnboardingFlowStore.getState().setHasSeenOnboardingFlow(true);
  useMemberScopedGraduatedModalStore.getState().setExpiryAlertsDisabled(true);
  useMemberScopedModalStore.getState().openModal('verify');
  const things = kept();

  await act(async () => signIn('ben'));
  expect(kept()).toEqual(nothing);
  await act(async () => signIn('ada'));
  expect(kept()).toEqual(things);
});
