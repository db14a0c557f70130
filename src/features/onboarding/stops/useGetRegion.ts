import { useQuery } from '@tanstack/react-query';

import { useAuthStore } from '@/member';
import { apiClient } from '@/network';

const HOUR_MS = 3_600_000;

interface RegionDetails {
  code: string;
  defaultCultureCode: string;
}

/** Null for a region that the service doesn't know. */
async function fetchRegion(regionCode: string) {
  const { status, data } = await apiClient.marketplaceApi.get<RegionDetails>('/regions/{regionCode}', {
    params: { path: { regionCode } },
    validateStatus: (code) => code === 200 || code === 404,
  });
  return status === 404 ? null : data;
}

/** What the services know of the member's region. */
export function useGetRegion() {
  const regionCode = useAuthStore((state) => state.userRegion);
  return useQuery({
    queryKey: ['get-region', regionCode],
    queryFn: () => fetchRegion(regionCode),
    staleTime: HOUR_MS,
    networkMode: 'offlineFirst',
  });
}
