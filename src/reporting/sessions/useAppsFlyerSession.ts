import { useEffect } from 'react';

import { useAppStatsStore } from '@/logging';
import { appState } from '@/platform/app-state';

import { track } from '../events/track';

const SESSION_MINUTES = 30;

const wholeMinutesSince = (timeMs: number) => Math.trunc((Date.now() - timeMs) / 60_000);

/** A session begins 30 minutes after the last one began, but never after a short look at another app. */
export function shouldRecordSessionStart(lastSessionStart?: string, backgroundedAtMs?: number) {
  if (!lastSessionStart) return true;
  if (backgroundedAtMs !== undefined && wholeMinutesSince(backgroundedAtMs) < SESSION_MINUTES) return false;
  return wholeMinutesSince(Date.parse(lastSessionStart)) >= SESSION_MINUTES;
}

function recordSessionIfEligible(backgroundedAtMs?: number) {
  const { lastTimeSessionStarted, installUniqueId, incrementTotalSessionsForUser } = useAppStatsStore.getState();
  if (!shouldRecordSessionStart(lastTimeSessionStarted, backgroundedAtMs)) return;
  const sessionNumber = incrementTotalSessionsForUser();
  const sessionId = `${installUniqueId}-${Math.trunc(Date.now() / 1000)}`;
  void track('appsflyer session start', { sessionId, sessionNumber });
}

/** Counts the sessions by which the attribution service reckons. Mounted once. */
export function useAppsFlyerSession() {
  useEffect(() => {
    let backgroundedAtMs: number | undefined;
    recordSessionIfEligible();
    return appState.onChange((state) => {
      if (state === 'background') backgroundedAtMs = Date.now();
      if (state !== 'active' || backgroundedAtMs === undefined) return;
      recordSessionIfEligible(backgroundedAtMs);
      backgroundedAtMs = undefined;
    });
  }, []);
}
