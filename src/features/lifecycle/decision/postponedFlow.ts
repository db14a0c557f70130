import { create } from 'zustand';

import { useAuth0Store } from '@/identity';

/** Whom a service has failed. They are asked again at the next start, so this isn't kept on the device. */
const usePostponedFlowStore = create<{ memberId: string | null }>(() => ({ memberId: null }));

/** Lets the member go until the next start of the app. */
export const postponeFlow = () => usePostponedFlowStore.setState({ memberId: useAuth0Store.getState().quorvex_id });

export function useIsFlowPostponed() {
  const memberId = useAuth0Store((state) => state.quorvex_id);
  return usePostponedFlowStore((state) => Boolean(memberId) && state.memberId === memberId);
}
