import { useQuery } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useEffect } from 'react';

import { type Benefit, benefitForChannelOptions, benefitOptions } from '@/data';
import { UNKNOWN_PARTNER } from '@/links';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';

export type PartnerRouteParams = {
  /** The partner's identifier, its name in links, or `UNKNOWN_PARTNER`. */
  id: string;
  /** The benefit whose card is open; empty when none is. */
  benefitId?: string;
} & LinkParams;

/** What the link says when the partner is unknown. */
type LinkParams = {
  perkId?: string;
  offerId?: string;
  /** Of a perk, together with the channel. */
  subdomain?: string;
  accessChannel?: string;
};

type Attempt = { type: 'perk' | 'offer'; fetch: () => Promise<Benefit | null> };

function attemptsFor({ perkId, offerId, subdomain, accessChannel }: LinkParams, regionCode: string) {
  const attempts: Attempt[] = [];
  // Within the query below, which waits for the connection where that's needed.
  const always = { networkMode: 'always' } as const;
  const byId = (id: string) => () => queryClient.fetchQuery({ ...benefitOptions(regionCode, id), ...always });
  if (perkId) attempts.push({ type: 'perk', fetch: byId(perkId) });
  if (offerId) attempts.push({ type: 'offer', fetch: byId(offerId) });
  if (subdomain && accessChannel) {
    const channel = /^in-?store$/.test(accessChannel) ? 'instore' : 'online';
    const options = benefitForChannelOptions(regionCode, subdomain, channel);
    attempts.push({ type: 'perk', fetch: () => queryClient.fetchQuery({ ...options, ...always }) });
  }
  return attempts;
}

/** Null when there is no such benefit. Fails when nothing was found and a service didn't answer. */
async function findPartner(
  link: LinkParams,
  regionCode: string,
): Promise<Pick<PartnerRouteParams, 'id' | 'benefitId'> | null> {
  const failures: unknown[] = [];
  for (const { type, fetch } of attemptsFor(link, regionCode)) {
    const benefit = await fetch().catch((reason: unknown) => void failures.push(reason));
    // Other kinds have no such page of their own: the link leads to the partner alone.
    if (benefit) return { id: benefit.partnerId, benefitId: benefit.type === type ? benefit.id : undefined };
  }
  if (failures.length > 0) throw failures[0];
  return null;
}

const WITHOUT_LINK: LinkParams = {
  perkId: undefined,
  offerId: undefined,
  subdomain: undefined,
  accessChannel: undefined,
};

/** Finds the partner for a link that names only a benefit, and puts its page in the place of this one. */
export function usePartnerOfLink({ id, perkId, offerId, subdomain, accessChannel }: PartnerRouteParams) {
  const regionCode = useAuthStore((state) => state.userRegion);
  const link: LinkParams = { perkId, offerId, subdomain, accessChannel };
  const query = useQuery({
    queryKey: ['partner-of-link', regionCode, link],
    queryFn: () => findPartner(link, regionCode),
    enabled: id === UNKNOWN_PARTNER,
    // The benefits behind it are asked again and kept by rules of their own.
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });

  // Of this screen, not of the one that has the focus: the member may have gone on meanwhile.
  const navigation = useNavigation<{ setParams: (params: Partial<PartnerRouteParams>) => void }>();
  const { data: found } = query;
  useEffect(() => {
    if (found) navigation.setParams({ benefitId: undefined, ...found, ...WITHOUT_LINK });
  }, [found, navigation]);

  return query;
}
