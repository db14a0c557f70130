import { useEffect, useEffectEvent, useState } from 'react';

import { PATIENCE_MS } from '@/config';
import { refetchMissing } from '@/data';
import { useIsOverdue } from '@/design-system';
import { Logger } from '@/logging';
import { appState } from '@/platform/app-state';

import {
  LONGEST_TIMER_MS,
  expireMemberExchangeCode,
  isOver,
  timeLeft,
  useGetMemberExchangeCode,
} from './memberExchangeCode';

/** The member's code, from the moment that `getCode` asks for it until its time is up. */
export function useGetCode({ onCodeExpired }: { onCodeExpired: () => void }) {
  // An object, so that each change draws anew: an entry that leaves the cache tells nobody.
  const [request, setRequest] = useState({ enabled: false });
  const { data: code, error } = useGetMemberExchangeCode(request);
  const isOverdue = useIsOverdue(request.enabled && !code && !error, PATIENCE_MS.idCard, request);
  const hasError = Boolean(error) || isOverdue;

  const expire = useEffectEvent(() => {
    setRequest({ enabled: false });
    expireMemberExchangeCode();
    onCodeExpired();
  });
  useEffect(() => {
    if (!code) return undefined;
    const timer = setTimeout(expire, Math.min(timeLeft(code) || 0, LONGEST_TIMER_MS));
    // The timer stands still while the phone sleeps.
    const stopListening = appState.onChange((state) => state === 'active' && isOver(code) && expire());
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [code]);

  useEffect(() => {
    if (error) Logger.error('useGetCode', 'Error getting code', error);
  }, [error]);

  function getCode() {
    if (code && isOver(code)) expireMemberExchangeCode();
    setRequest({ enabled: true });
    if (hasError) void refetchMissing();
  }
  return { ...code, hasError, getCode };
}
