import { type Href, router } from 'expo-router';
import { useEffect, useRef } from 'react';

import { REQUEST_LIMIT_MS } from '@/config';
import { useAuth0Store } from '@/identity';
import { calculateHref, isHref } from '@/links';
import { Sentry } from '@/logging';
import { OutsideLinkError, appendAuthToUrl, isOutsideLink, mayGetToken, parseOutsideLink } from '@/navigation';
import { appState } from '@/platform/app-state';
import { opener } from '@/platform/opener';

class PerkAccessError extends OutsideLinkError {
  name = 'PerkAccessError';
}

/** Follows a link up to its first redirect, and gives the screen of the app for where that leads, if there is one. */
async function findScreen(link: string, accessToken: string | null): Promise<Href | undefined> {
  const address = parseOutsideLink(link);
  const authorization = accessToken && mayGetToken(address) ? { Authorization: `Bearer ${accessToken}` } : undefined;
  const answer = await fetch(address.href, {
    headers: { 'qx-source': 'app', ...authorization },
    redirect: 'manual',
    credentials: 'omit',
    signal: AbortSignal.timeout(REQUEST_LIMIT_MS.shopLink),
  });
  return answer.status < 400 ? calculateHref(answer.headers.get('Location') ?? answer.url) : undefined;
}

interface Options {
  /** The partner's name, for reports. */
  host: string;
  onError: () => void;
}

/** Opens the link that a benefit gives: a screen of the app, or a page outside it, one at a time. */
export function usePushAccessUrl({ host, onError }: Options) {
  const isOpening = useRef(false);
  const isThere = useRef(false);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);

  async function openOutside(link: string, isOpenInApp: boolean) {
    const { accessToken } = useAuth0Store.getState();
    const pageWithSignIn = appendAuthToUrl(link, accessToken);
    const screen = isOpenInApp ? await findScreen(link, accessToken) : undefined;
    if (!isThere.current) return; // the member didn't wait, and is busy with something else
    if (screen) router.push(screen);
    else await opener.open(pageWithSignIn);
  }

  return async function push(link: string | null | undefined, isOpenInApp = false) {
    if (!link) return;
    if (!isOutsideLink(link)) {
      if (isHref(link)) router.push(link);
      return;
    }
    if (isOpening.current || appState.current() !== 'active') return;
    isOpening.current = true;
    try {
      await openOutside(link, isOpenInApp);
    } catch (reason) {
      const error = new PerkAccessError(reason instanceof Error ? reason.message : String(reason), link);
      Sentry.captureException(error, { tags: { host, cleanedUrl: error.cleanedUrl } });
      onError();
    }
    isOpening.current = false;
  };
}
