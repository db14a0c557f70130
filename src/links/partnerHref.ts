import type { Href } from 'expo-router';

/** Stands for the brand in a link that names only one of its benefits: the brand's page finds out which it is. */
export const UNKNOWN_PARTNER = '_unknown_';

/** A brand's page, with the card of one benefit open if it's given. */
export const partnerHref = (id: string, benefitId?: string): Href => ({
  pathname: '/partners/[id]/view',
  params: { id, benefitId: benefitId || undefined },
});
