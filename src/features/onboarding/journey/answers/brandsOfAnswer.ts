import { type PartnerMap, recordsOf } from '@/data';
import type { JourneyAnswer } from '@/member';

/** Identifiers of an answer's brands: those that editors picked for it, then the others of its category. */
export const brandsOfAnswer =
  ({ partners, categoryId }: JourneyAnswer) =>
  (all: PartnerMap) => {
    const others = recordsOf(all).filter(({ categoryIds }) => categoryIds?.includes(categoryId));
    return [...new Set([...partners, ...others.map(({ id }) => id)])];
  };
