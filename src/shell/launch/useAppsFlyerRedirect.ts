import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { useEffect } from 'react';

import { useDeferredLinkStore } from '@/navigation';

import type { LaunchFlowResult } from './decideAction';

const MAX_AGE_MINUTES = 15;

const isStale = (routeAddedAt: number) => differenceInMinutes(Date.now(), routeAddedAt) > MAX_AGE_MINUTES;

/** Follows the link with which the app was installed, while the member still remembers it. */
export function useAppsFlyerRedirect(): LaunchFlowResult {
  'use no memo'; // the link grows old while nothing else changes
  const { route, routeAddedAt, clearRoute } = useDeferredLinkStore();
  const isTooOld = routeAddedAt !== undefined && isStale(routeAddedAt);

  useEffect(() => {
    if (route && isTooOld) clearRoute();
  }, [route, isTooOld, clearRoute]);

  if (!route || routeAddedAt === undefined || isTooOld) return { isLoading: false };
  return { isLoading: false, action: 'appsflyer-flow', url: route };
}
