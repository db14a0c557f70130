import type { Benefit } from './benefits';
import { calculateTimespanUnits, calculateUTCTimespanFromNow } from './timeSpans';

export type BenefitTag = 'limited-time-only' | 'exclusive' | 'boosted';

/** A benefit that ends within this many days is tagged as limited in time. */
const LAST_DAYS = 30;

function endsSoon({ endDate }: Benefit) {
  if (!endDate || Number.isNaN(Date.parse(endDate))) return false;
  const left = calculateUTCTimespanFromNow(endDate);
  return left > 0 && calculateTimespanUnits(left).days <= LAST_DAYS;
}

export function calculateBenefitTags(benefit: Benefit | null | undefined): BenefitTag[] {
  const tags: BenefitTag[] = [];
  if (!benefit) return tags;
  if (endsSoon(benefit)) tags.push('limited-time-only');
  if (benefit.content.isExclusive) tags.push('exclusive');
  if (benefit.content.isBoosted) tags.push('boosted');
  return tags;
}

/** The tags as analytics want them; nothing when there are none. */
export const calculateBenefitTagsTrackingData = (benefit: Benefit | null | undefined) =>
  calculateBenefitTags(benefit).join(',') || undefined;
