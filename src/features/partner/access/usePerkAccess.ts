import { useMutation } from '@tanstack/react-query';

import { ofMember, pathSegment } from '@/network';

import { type PerkAccessResponse, PerkAccessResponseSchema } from './accessAnswers';
import { isPerkGranted } from './benefitAccess';
import { keepGranted } from './lastGranted';
import { type Requester, notAskedFor, requestAccess, useRequester } from './requestAccess';

interface Perk {
  /** The perk's name at the service; empty while it isn't known. */
  subdomain: string;
  /** "online" or "instore". */
  channel: string;
}

export interface AccessOptions {
  benefitId: string;
  /** Asks for another code than the one that the member has. */
  forceNew?: boolean;
}

/** How the service writes the channel in its addresses. */
const perkChannelToRouteChannel = (channel: string) => (channel === 'instore' ? 'in-store' : 'online');

async function fetchPerkAccess(
  { subdomain, channel }: Perk,
  requester: Requester,
  forceNew: boolean,
): Promise<PerkAccessResponse> {
  if (!subdomain) return notAskedFor('NO_SUBDOMAIN');
  return requestAccess({
    path: `/access/${pathSegment(subdomain)}/${perkChannelToRouteChannel(channel)}`,
    body: { subdomain, forceNew },
    schema: PerkAccessResponseSchema,
    requester,
    failure: { name: 'PerkAccessResponseError', tags: { subdomain, channel, forceNew } },
  });
}

/** Its state belongs to one member, region and perk: when any of them changes, the answer is gone. */
export function usePerkAccess(perk: Perk) {
  const requester = useRequester();
  const { subject, ...place } = requester;
  return useMutation({
    mutationKey: ['perk-access', ofMember(subject), { ...perk, ...place }],
    async mutationFn({ benefitId, forceNew = false }: AccessOptions) {
      const answer = await fetchPerkAccess(perk, requester, forceNew);
      if (isPerkGranted(answer)) keepGranted(benefitId, requester, { perk: answer });
      return answer;
    },
    // Offline it has to fail at once, not wait for a connection.
    networkMode: 'offlineFirst',
  });
}
