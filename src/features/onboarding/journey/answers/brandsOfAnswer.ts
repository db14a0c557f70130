import type { PartnerRecord, useGetAllPartners } from '@/data';
import type { JourneyAnswer } from '@/member';

type PartnerMap = NonNullable<ReturnType<typeof useGetAllPartners>['data']>;

/** False for the index of the map. */
const isPartner = (value: unknown): value is PartnerRecord =>
  typeof value === 'object' && value !== null && 'id' in value && 'categoryIds' in value;

/** Identifiers of an answer's brands: those that editors picked for it, then the others of its category. */
export const brandsOfAnswer =
  ({ partners, categoryId }: JourneyAnswer) =>
  (all: PartnerMap) => {
    const others = Object.values<unknown>(all).flatMap((partner) =>
      isPartner(partner) && partner.categoryIds?.includes(categoryId) ? [partner.id] : [],
    );
    return [...new Set([...partners, ...others])];
  };
