import type { Href } from 'expo-router';

import { benefitOptions } from '@/data';
import { UNKNOWN_PARTNER, partnerHref } from '@/links';
import { useAuthStore } from '@/member';
import { queryClient } from '@/network';

/** What the app knows of a benefit without asking for it. */
function knownBenefit(benefitId: string) {
  const options = benefitOptions(useAuthStore.getState().userRegion, benefitId);
  return queryClient.getQueryCache().build(queryClient, queryClient.defaultQueryOptions(options)).state.data;
}

/**
 * Names the partner in a link that names only a benefit, if the app has heard of it: that partner's page may be open
 * already, with the member's code on it.
 */
export function withKnownPartner(href: Href): Href {
  const { id, perkId, offerId }: Record<string, unknown> = typeof href === 'string' ? {} : (href.params ?? {});
  const benefitId = perkId ?? offerId;
  const benefit = id === UNKNOWN_PARTNER && benefitId ? knownBenefit(String(benefitId)) : undefined;
  if (!benefit) return href;
  // Other kinds have no card of their own there.
  return partnerHref(benefit.partnerId, benefit.type === (perkId ? 'perk' : 'offer') ? benefit.id : undefined);
}
