import { Logger } from '@/logging';
import { appState } from '@/platform/app-state';

import { pauseMs } from '../pauseMs';
import { getWafToken, setWafToken } from './wafToken';

const REFRESH_EVERY_MS = 240_000;

/**
 * Asks for a token at once, every few minutes while the app is in the foreground, and at each return to it. Until there
 * is a first one it tries again after a pause. Gives the function that ends this.
 */
export function keepTokenFresh(getToken: () => Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let failures = 0;
  let isStopped = false;

  const refreshIn = (delayMs: number) => {
    clearTimeout(timer);
    if (!isStopped) timer = setTimeout(refresh, delayMs);
  };
  async function refresh() {
    refreshIn(REFRESH_EVERY_MS);
    try {
      const token = await getToken();
      if (!isStopped) setWafToken(String(token));
    } catch (error) {
      if (isStopped) return;
      Logger.warn('waf', 'Token refresh failed', error);
      failures += 1;
      if (!getWafToken()) refreshIn(pauseMs(failures));
    }
  }
  const rest = () => clearTimeout(timer);

  const unsubscribe = appState.onChange((state) => void (state === 'active' ? refresh() : rest()));
  void refresh();
  return () => {
    isStopped = true;
    rest();
    unsubscribe();
  };
}
