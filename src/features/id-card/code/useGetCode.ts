import { useEffect, useEffectEvent, useState } from 'react';

import { Logger } from '@/logging';

import { LONGEST_TIMER_MS, expireMemberExchangeCode, timeLeft, useGetMemberExchangeCode } from './memberExchangeCode';

/** The member's code, from the moment that `getCode` asks for it until its time is up. */
export function useGetCode({ onCodeExpired }: { onCodeExpired: () => void }) {
  // An object, so that each change draws anew: an entry that leaves the cache tells nobody.
  const [{ enabled }, setRequest] = useState({ enabled: false });
  const { data: code, error, refetch } = useGetMemberExchangeCode({ enabled });

  const expire = useEffectEvent(() => {
    setRequest({ enabled: false });
    expireMemberExchangeCode();
    onCodeExpired();
  });
  useEffect(() => {
    if (!code) return undefined;
    const timer = setTimeout(expire, Math.min(timeLeft(code) || 0, LONGEST_TIMER_MS));
    return () => clearTimeout(timer);
  }, [code]);

  useEffect(() => {
    if (error) Logger.error('useGetCode', 'Error getting code', error);
  }, [error]);

  function getCode() {
    if (enabled && error) void refetch();
    else setRequest({ enabled: true });
  }
  return { ...code, error, getCode };
}
