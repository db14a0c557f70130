import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { appendParams, hrefToPath, toRouteParam } from '@/links';
import { EXPIRY_THRESHOLD, getDaysToExpiry, isRenewed, useGetMemberAccount } from '@/member';

/** For so long after the return, the fresh account may not even have been asked for. */
const HOLD_MS = 1000;

const FLOW = '/(onboarding)/graduate-flow';

/** Takes the member from the flow to the verification pages and back. */
export function useReverification(returnHref: string | undefined) {
  const { data: account, isFetching } = useGetMemberAccount();
  const [isAway, setIsAway] = useState(false);
  const [expiresBefore, setExpiresBefore] = useState<string>();

  useFocusEffect(
    useCallback(() => {
      if (!isAway) return undefined;
      const timer = setTimeout(() => setIsAway(false), HOLD_MS);
      return () => clearTimeout(timer);
    }, [isAway]),
  );

  function reverify() {
    setIsAway(true);
    setExpiresBefore(account?.expires ?? '');
    const wayBack = returnHref ? hrefToPath(appendParams(FLOW, { returnHref: toRouteParam(returnHref) })) : FLOW;
    router.push({ pathname: '/verify', params: { action: 'reverify', returnHref: toRouteParam(wayBack) } });
  }

  const hasStarted = expiresBefore !== undefined;
  return {
    reverify,
    isReverifying: isAway || (hasStarted && isFetching),
    /** The member has a fresh status, and nothing is left to ask. */
    hasReverified:
      account !== undefined && isRenewed(account, expiresBefore) && getDaysToExpiry(account.expires) > EXPIRY_THRESHOLD,
  };
}
