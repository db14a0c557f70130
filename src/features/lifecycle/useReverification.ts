import { router } from 'expo-router';
import { useState } from 'react';

import { appendParams, hrefToPath, toRouteParam } from '@/links';
import { EXPIRY_THRESHOLD, getDaysToExpiry, isRenewed, useAccountCheck, useGetMemberAccount } from '@/member';

const FLOW = '/(onboarding)/graduate-flow';

/** Of a status that has no end date: whatever comes after it is later. */
const EARLIEST_DATE = '1970-01-01';

/** Takes the member from the flow to the verification pages and back. */
export function useReverification(returnHref: string | undefined) {
  const { data: account } = useGetMemberAccount();
  const check = useAccountCheck();
  const [expiresBefore, setExpiresBefore] = useState<string>();

  function reverify() {
    setExpiresBefore(account?.expires ?? EARLIEST_DATE);
    const wayBack = returnHref ? hrefToPath(appendParams(FLOW, { returnHref: toRouteParam(returnHref) })) : FLOW;
    router.push({ pathname: '/verify', params: { action: 'reverify', returnHref: toRouteParam(wayBack) } });
  }

  return {
    reverify,
    /** The member is back, and it's not known yet with what. */
    isReverifying: expiresBefore !== undefined && check === 'waiting',
    /** The member has a fresh status, and nothing is left to ask. */
    hasReverified:
      account !== undefined && isRenewed(account, expiresBefore) && getDaysToExpiry(account.expires) > EXPIRY_THRESHOLD,
  };
}
