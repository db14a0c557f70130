import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

/** Shorter fetches show no spinner. */
const NOTICEABLE_MS = 250;
const SETTLED_MS = 750;

/** Whether the spinner of a pulled page shows: only for a fetch that takes a while, and only while the page is seen. */
export function usePullToRefresh(isRefetching: boolean) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => setIsRefreshing(isRefetching), isRefetching ? NOTICEABLE_MS : SETTLED_MS);
      return () => {
        clearTimeout(timer);
        setIsRefreshing(false);
      };
    }, [isRefetching]),
  );
  return isRefreshing;
}
