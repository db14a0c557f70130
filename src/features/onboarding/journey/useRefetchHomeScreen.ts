import { useGetHomeScreenQueryKeys, useHomeScreenConfig } from '@/features/home';
import { queryClient } from '@/network';

/** Gets the home tab ready beneath the screen that calls this. */
export function useRefetchHomeScreen() {
  const { refetch } = useHomeScreenConfig();
  const { getHomeScreenQueryKeys } = useGetHomeScreenQueryKeys();
  return async () => {
    const { data } = await refetch();
    const adverts = getHomeScreenQueryKeys(data ?? []);
    await Promise.all(adverts.map((queryKey) => queryClient.refetchQueries({ queryKey, exact: true })));
  };
}
