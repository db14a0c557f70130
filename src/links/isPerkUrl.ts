import { calculateHref } from './calculateHref';

/** Tells whether a link leads to a perk rather than to an offer or a brand. */
export function isPerkUrl(link: string | null | undefined) {
  const href = calculateHref(link);
  if (!href || typeof href === 'string' || href.pathname !== '/partners/[id]/view') return false;
  const { perkId, subdomain, accessChannel, offerId } = href.params ?? {};
  return Boolean(perkId || (subdomain && accessChannel && !offerId));
}
