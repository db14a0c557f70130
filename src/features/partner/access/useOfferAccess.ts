import { useMutation } from '@tanstack/react-query';

import { type OfferAccessResponse, OfferAccessResponseSchema } from './accessAnswers';
import { type Requester, requestAccess, useRequester } from './requestAccess';

async function fetchOfferAccess(offerId: string, requester: Requester): Promise<OfferAccessResponse> {
  if (!offerId) return { error: { code: 'NO_OFFER_ID', message: '' } };
  return requestAccess({
    path: '/app/v6.0/offers/access',
    body: { OfferId: offerId },
    schema: OfferAccessResponseSchema,
    requester,
    failure: { name: 'OfferAccessResponseError', tags: { offerId } },
  });
}

/** The same as `usePerkAccess` for offers, of which there are no further codes. */
export function useOfferAccess({ offerId }: { offerId: string }) {
  const requester = useRequester();
  const { isAuthenticated, ...place } = requester;
  return useMutation({
    mutationKey: ['perk-access', { isAuthenticated }, { offerId, ...place }],
    mutationFn: () => fetchOfferAccess(offerId, requester),
    networkMode: 'offlineFirst',
  });
}
