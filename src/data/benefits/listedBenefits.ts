import { queryClient } from '@/network';

import type { Benefit } from './benefits';

/** Answers that hold whole benefits. The region is part of their keys. */
export const BENEFIT_LISTS = {
  ofPartner: 'get-partner-benefits',
  ofFeed: 'get-feed-items',
  enriched: 'enriched-benefit',
} as const;

type Answer = Benefit[] | { benefit?: Benefit } | null | undefined;

const benefitsIn = (answer: Answer) => (Array.isArray(answer) ? answer : answer?.benefit ? [answer.benefit] : []);

const isOf = (regionCode: string) => (part: unknown) =>
  part === regionCode || (part as { regionCode?: unknown } | null | undefined)?.regionCode === regionCode;

function findListed(regionCode: string, benefitId: string) {
  const lists = queryClient.getQueryCache().findAll({
    predicate: ({ queryKey: [family, ...key] }) =>
      Object.values<unknown>(BENEFIT_LISTS).includes(family) && key.some(isOf(regionCode)),
  });
  const found = lists.flatMap(({ state }) => {
    const benefit = benefitsIn(state.data as Answer).find(({ id }) => id === benefitId);
    return benefit ? [{ benefit, updatedAt: state.dataUpdatedAt }] : [];
  });
  return found.sort((one, other) => other.updatedAt - one.updatedAt)[0];
}

/** Starts a benefit from the newest list that holds it, and as old as that: whoever comes from there doesn't wait. */
export const fromLists = (regionCode: string, benefitId: string) => ({
  initialData: () => findListed(regionCode, benefitId)?.benefit,
  initialDataUpdatedAt: () => findListed(regionCode, benefitId)?.updatedAt,
});
