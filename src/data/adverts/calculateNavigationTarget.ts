import type { Href } from 'expo-router';

import { calculateHref, partnerHref } from '@/links';

import type { EnrichedPlacement } from './slots';

/** Where a press on an advert or post leads. */
export function calculateNavigationTarget({ content }: EnrichedPlacement): Href | undefined {
  const { type, benefitId, partnerId, subdomain, link } = content;
  if (type === 'competition' || !partnerId) return calculateHref(link);
  return benefitId || subdomain ? partnerHref(partnerId, benefitId) : calculateHref(link);
}
