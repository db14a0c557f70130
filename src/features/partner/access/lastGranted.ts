import { create } from 'zustand';

import type { OfferAccessResponse, PerkAccessResponse } from './accessAnswers';
import { type Requester, useRequester } from './requestAccess';

interface Granted {
  perk?: PerkAccessResponse;
  offer?: OfferAccessResponse;
}

/** Codes belong to one member, so the device never keeps them. */
export const useGrantedStore = create<Record<string, Granted>>(() => ({}));

const nameOf = (benefitId: string, { subject, regionCode }: Requester) => [subject, regionCode, benefitId].join(' ');

export const keepGranted = (benefitId: string, requester: Requester, granted: Granted) =>
  useGrantedStore.setState({ [nameOf(benefitId, requester)]: granted });

/**
 * What a benefit gave the member last in this run of the app, for when its service is out of reach. Until then the page
 * doesn't listen: it would be drawn once more just before each code.
 */
export function useLastGranted(benefitId: string, isOutOfReach: boolean) {
  const name = nameOf(benefitId, useRequester());
  return useGrantedStore((state) => (isOutOfReach ? state[name] : undefined));
}
