import { useAuth0Store } from '@/identity';
import {
  useMemberScopedGraduatedModalStore,
  useMemberScopedModalStore,
  useMemberScopedOnboardingFlowStore,
} from '@/member';

import { useMemberScopedGiveawayEntryStore } from './giveaways/giveawayEntryStore';
import { useSavedBrandsStore, useSavedOffersStore } from './saved/savedStores';

const MEMBER_SCOPED_STORES = [
  useMemberScopedGraduatedModalStore,
  useMemberScopedGiveawayEntryStore,
  useSavedBrandsStore,
  useSavedOffersStore,
  useMemberScopedOnboardingFlowStore,
  useMemberScopedModalStore,
];

/** They never load by themselves. One that can't be read keeps what a member starts with. */
const load = () => MEMBER_SCOPED_STORES.forEach((store) => void store.persist.rehydrate());

/** Once, at start-up. The stores hold what the device keeps for the member, now and from each change of member on. */
export function loadMemberStores() {
  load();
  return useAuth0Store.subscribe((now, before) => {
    if (now.quorvex_id !== before.quorvex_id) load();
  });
}
