import type { Benefit } from './benefits';

const STUDENT = { perkExclusivityType: 'Student' };

/** Gives benefits of all kinds one shape; nothing for a kind that the app doesn't know. */
export function transformMarketplaceBenefitResponseToBenefitResponse(
  benefit: Benefit | null | undefined,
): Benefit | null {
  if (!benefit) return null;
  const { content } = benefit;
  const shared = { ...benefit, defaultImageUrl: benefit.defaultImageUrl ?? '' };
  switch (benefit.type) {
    case 'perk': {
      const { isBoosted, isLimitedTimeOnly, isExclusive, slug, subdomain } = content;
      return { ...shared, content: { isBoosted, isLimitedTimeOnly, isExclusive, slug, subdomain, ...STUDENT } };
    }
    case 'offer': {
      const { description, slug } = content;
      return { ...shared, channel: 'online', content: { description, slug, isExclusive: true, ...STUDENT } };
    }
    case 'competition': {
      const { description, prizeDescription } = content;
      return { ...shared, channel: 'online', content: { description, prizeDescription } };
    }
    default:
      return null;
  }
}
