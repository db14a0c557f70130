import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useMemo, useRef } from 'react';

import { GO_ON_WITHOUT_MS } from '@/config';
import { type EnrichedPlacement, type PlacementsRequest, useGetEnrichedPlacementsWithEnrichedFeedPosts } from '@/data';
import { useIsOverdue } from '@/design-system';
import { useFlag } from '@/member';

export type AdvertSectionProps = Pick<PlacementsRequest, 'placement' | 'count'> & {
  keywords: string;
  /** Keeps sections apart that ask for the same. */
  uniqueCacheKey: string;
};

type LoadingSlot = { [Field in keyof EnrichedPlacement]?: undefined };

export type SlotItem = EnrichedPlacement | LoadingSlot;

const LOADING_SLOT: LoadingSlot = {};

/** Adverts on their way hold their place for a while. When they come later, they still show. */
export const useAreAdvertsOverdue = (areOnTheirWay: boolean) => useIsOverdue(areOnTheirWay, GO_ON_WITHOUT_MS.adverts);

/** Runs the step when the member leaves the screen. */
export function useOnLeaving(step: () => void) {
  const latest = useRef(step);
  useEffect(() => {
    latest.current = step;
  });
  useFocusEffect(useCallback(() => () => latest.current(), []));
}

/** The posts of an advert section. Slots for which nothing is left are no cards. */
export function useAdvertSlots(request: AdvertSectionProps) {
  const [slots, refetch] = useGetEnrichedPlacementsWithEnrichedFeedPosts(request);
  const isRefreshing = useFlag('refresh-ads', false);
  useOnLeaving(() => {
    if (isRefreshing) void refetch();
  });
  const isOverdue = useAreAdvertsOverdue(slots.isPending);
  const items = useMemo(
    () => slots.data.flatMap((slot) => slot?.data ?? (slot && !isOverdue ? LOADING_SLOT : [])),
    [slots.data, isOverdue],
  );
  return { items, isSettled: (isOverdue || !slots.isLoading) && !slots.isRefetching };
}

/** What staff are told of a card. */
export const advertContext = ({ placement, keywords, count }: AdvertSectionProps, { placementData }: SlotItem) => ({
  placementType: placement,
  keywords,
  count: String(count),
  isBackfill: String(!placementData),
  ...(placementData && {
    flightId: placementData.flightId,
    priorityId: placementData.priorityId,
    adId: placementData.adId,
  }),
});
