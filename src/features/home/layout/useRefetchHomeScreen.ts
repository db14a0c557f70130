import { queryClient } from '@/network';

import { useGetHomeScreenQueryKeys } from './useGetHomeScreenQueryKeys';
import type { useHomeScreenConfig } from './useHomeScreenConfig';

/** Gets the tab's layout anew, and then the adverts in it. */
export function useRefetchHomeScreen({ refetch }: Pick<ReturnType<typeof useHomeScreenConfig>, 'refetch'>) {
  const { getHomeScreenQueryKeys } = useGetHomeScreenQueryKeys();
  return async () => {
    const { data } = await refetch();
    const adverts = getHomeScreenQueryKeys(data ?? []);
    await Promise.all(adverts.map((queryKey) => queryClient.refetchQueries({ queryKey, exact: true })));
  };
}
