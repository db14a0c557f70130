import { queryOptions, useQuery } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useEffect } from 'react';

import { type Benefit, benefitForChannelOptions, benefitOptions } from '@/data';
import { type PartnerRouteParams, UNKNOWN_PARTNER } from '@/links';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';

/** What the page of a partner shows. */
type Place = Pick<PartnerRouteParams, 'id' | 'benefitId'>;

type LinkParams = Omit<PartnerRouteParams, keyof Place>;

type Attempt = { type: 'perk' | 'offer'; fetch: () => Promise<Benefit | null> };

/** Links write the channel in more than one way. */
const parseChannel = (channel: string) => (/^in-?store$/.test(channel) ? 'instore' : 'online');

function attemptsFor({ perkId, offerId, subdomain, accessChannel }: LinkParams, regionCode: string) {
  const attempts: Attempt[] = [];
  // Within the query below, which waits for the connection where that's needed.
  const always = { networkMode: 'always' } as const;
  const byId = (id: string) => () => queryClient.fetchQuery({ ...benefitOptions(regionCode, id), ...always });
  if (perkId) attempts.push({ type: 'perk', fetch: byId(perkId) });
  if (offerId) attempts.push({ type: 'offer', fetch: byId(offerId) });
  if (subdomain && accessChannel) {
    const options = benefitForChannelOptions(regionCode, subdomain, parseChannel(accessChannel));
    attempts.push({ type: 'perk', fetch: () => queryClient.fetchQuery({ ...options, ...always }) });
  }
  return attempts;
}

/** Null when there is no such benefit. Fails when nothing was found and a service didn't answer. */
async function findPlace(link: LinkParams, regionCode: string): Promise<Place | null> {
  const failures: unknown[] = [];
  for (const { type, fetch } of attemptsFor(link, regionCode)) {
    const benefit = await fetch().catch((reason: unknown) => void failures.push(reason));
    // Other kinds have no such page of their own: the link leads to the partner alone.
    if (benefit) return { id: benefit.partnerId, benefitId: benefit.type === type ? benefit.id : undefined };
  }
  if (failures.length > 0) throw failures[0];
  return null;
}

const placeOptions = ({ perkId, offerId, subdomain, accessChannel }: LinkParams, regionCode: string) => {
  const link = { perkId, offerId, subdomain, accessChannel };
  return queryOptions({
    queryKey: ['partner-of-link', regionCode, link],
    queryFn: () => findPlace(link, regionCode),
    // The benefits behind it are asked again by rules of their own.
    retry: false,
  });
};

/**
 * Tells the pages of partners apart, so that a link that comes again finds the page that it has opened: by the
 * partner, as soon as it's known which one a link leads to.
 */
export function pageOfRoute(_: string, params: object = {}) {
  const { id, ...link } = params as PartnerRouteParams;
  if (id !== UNKNOWN_PARTNER) return id;
  const { queryKey } = placeOptions(link, useAuthStore.getState().userRegion);
  return queryClient.getQueryData(queryKey)?.id ?? JSON.stringify(queryKey);
}

const WITHOUT_LINK: LinkParams = {
  perkId: undefined,
  offerId: undefined,
  subdomain: undefined,
  accessChannel: undefined,
};

/** Finds the partner for a link that names only a benefit, and gives the page the address that it would have had. */
export function useResolveDeepLinkSearchParams(params: PartnerRouteParams) {
  const regionCode = useAuthStore((state) => state.userRegion);
  const isUnknown = params.id === UNKNOWN_PARTNER;
  const link = useQuery({ ...placeOptions(params, regionCode), enabled: isUnknown });
  const found = isUnknown ? link.data : undefined;

  // Of this screen, not of the one that has the focus: the member may have gone on meanwhile.
  const navigation = useNavigation<{ setParams: (params: Partial<PartnerRouteParams>) => void }>();
  useEffect(() => {
    if (found) navigation.setParams({ benefitId: undefined, ...found, ...WITHOUT_LINK });
  }, [found, navigation]);

  return { place: isUnknown ? found : params, link };
}
