import { useMutation } from '@tanstack/react-query';

import { pathSegment } from '@/network';

import { type PerkAccessResponse, PerkAccessResponseSchema } from './accessAnswers';
import { type Requester, requestAccess, useRequester } from './requestAccess';

interface Perk {
  /** The perk's name at the service; empty while it isn't known. */
  subdomain: string;
  /** "online" or "instore". */
  channel: string;
}

interface Options {
  /** Asks for another code than the one that the member has. */
  forceNew?: boolean;
}

async function fetchPerkAccess(
  { subdomain, channel }: Perk,
  requester: Requester,
  { forceNew = false }: Options,
): Promise<PerkAccessResponse> {
  if (!subdomain) return { error: { code: 'NO_SUBDOMAIN', message: '' } };
  return requestAccess({
    path: `/access/${pathSegment(subdomain)}/${channel === 'instore' ? 'in-store' : 'online'}`,
    body: { subdomain, forceNew },
    schema: PerkAccessResponseSchema,
    requester,
    failure: { name: 'PerkAccessResponseError', tags: { subdomain, channel, forceNew } },
  });
}

/** Its state belongs to one member, region and perk: when any of them changes, the answer is gone. */
export function usePerkAccess(perk: Perk) {
  const requester = useRequester();
  const { isAuthenticated, ...place } = requester;
  return useMutation({
    mutationKey: ['perk-access', { isAuthenticated }, { ...perk, ...place }],
    mutationFn: (options: Options) => fetchPerkAccess(perk, requester, options),
    // Offline it has to fail at once, not wait for a connection.
    networkMode: 'offlineFirst',
  });
}
