import { PartnerRank } from '@/data';

const BANNERS = {
  petition: {
    kind: 'petition',
    ctaText: 'RequestPartnerOffersTerms.RequestCTARank4',
    contentName: 'Request student offer',
    placement: 'rank-four-request-banner',
  },
  vote: {
    kind: 'vote',
    ctaText: 'RequestPartnerOffersTerms.RequestCTARank5',
    contentName: 'Request a student offer',
    placement: 'rank-five-request-banner',
  },
} as const;

/** How members ask a partner for offers to students, by the partner's rank. */
export const requestBanner = (customerLevel: number | undefined) =>
  BANNERS[customerLevel === PartnerRank.FOUR ? 'petition' : 'vote'];

export type RequestKind = keyof typeof BANNERS;
