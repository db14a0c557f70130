import {
  useMemberScopedGraduatedModalStore,
  useMemberScopedModalStore,
  useMemberScopedOnboardingFlowStore,
} from '@/member';
import { signIn } from '@/testing/services';

import { useMemberScopedGiveawayEntryStore } from './giveaways/giveawayEntryStore';
import { loadMemberStores } from './loadMemberStores';
import { useSavedBrandsStore, useSavedOffersStore } from './saved/savedStores';

const kept = () => ({
  entries: useMemberScopedGiveawayEntryStore.getState().entries,
  brands: useSavedBrandsStore.getState().brands,
  offers: useSavedOffersStore.getState().offers,
  hasSeenJourney: useMemberScopedOnboardingFlowStore.getState().hasSeenOnboardingFlow,
  wantsNoAlerts: useMemberScopedGraduatedModalStore.getState().expiryAlertsDisabled,
  prompt: useMemberScopedModalStore.getState().modal,
});

it('a member finds what the phone keeps for them at once, and nothing of whoever used it before', () => {
  signIn('ada');
  const stop = loadMemberStores();
  const nothing = kept();
  useMemberScopedGiveawayEntryStore.getState().addGiveawayEntry('g1');
  useSavedBrandsStore.getState().addBrand({ id: 'b1' });
  useSavedOffersStore.getState().addOffer({ id: 'o1' });
  useMemberScopedOnboardingFlowStore.getState().setHasSeenOnboardingFlow(true);
  useMemberScopedGraduatedModalStore.getState().setExpiryAlertsDisabled(true);
  useMemberScopedModalStore.getState().openModal('verify');
  const things = kept();

  signIn('ben');
  expect(kept()).toEqual(nothing);
  signIn('ada');
  expect(kept()).toEqual(things);
  stop();
});
