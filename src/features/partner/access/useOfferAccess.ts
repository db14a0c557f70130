import { useMutation } from '@tanstack/react-query';

import { ofMember } from '@/network';

import { type OfferAccessResponse, OfferAccessResponseSchema } from './accessAnswers';
import { isOfferGranted } from './benefitAccess';
import { keepGranted } from './lastGranted';
import { type Requester, notAskedFor, requestAccess, useRequester } from './requestAccess';
import type { AccessOptions } from './usePerkAccess';

async function fetchOfferAccess(offerId: string, requester: Requester): Promise<OfferAccessResponse> {
  if (!offerId) return notAskedFor('NO_OFFER_ID');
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
  const { subject, ...place } = requester;
  return useMutation({
    mutationKey: ['perk-access', ofMember(subject), { offerId, ...place }],
    async mutationFn({ benefitId }: AccessOptions) {
      const answer = await fetchOfferAccess(offerId, requester);
      if (isOfferGranted(answer)) keepGranted(benefitId, requester, { offer: answer });
      return answer;
    },
    networkMode: 'offlineFirst',
  });
}
