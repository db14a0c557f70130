import { onlineManager } from '@tanstack/react-query';
import { useLayoutEffect, useState } from 'react';

import { refetchGetMemberAccount } from '@/member';
import { appState } from '@/platform/app-state';
import { splash } from '@/platform/splash';

const SPLASH_DELAY_MS = 100;
const ASK_AGAIN_MS = 5000;

/** Asks for the account at every chance: a start whose request failed for good would wait for ever. */
function keepAsking() {
  const ask = () => void refetchGetMemberAccount();
  const timer = setInterval(ask, ASK_AGAIN_MS);
  const stopListening = [
    appState.onChange((state) => state === 'active' && ask()),
    onlineManager.subscribe((isOnline) => isOnline && ask()),
  ];
  return () => {
    clearInterval(timer);
    stopListening.forEach((stop) => stop());
  };
}

/** Keeps the splash screen up until it's known who uses the app, however long that takes. Tells when it has gone. */
export function useSplash(isUserReady: boolean) {
  const [hasGone, setHasGone] = useState(false);

  // What the first drawing leaves to do later would hold up the timer.
  useLayoutEffect(() => {
    if (!isUserReady) return keepAsking();
    const timer = setTimeout(() => {
      splash.hide();
      setHasGone(true);
    }, SPLASH_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isUserReady]);

  return hasGone;
}
