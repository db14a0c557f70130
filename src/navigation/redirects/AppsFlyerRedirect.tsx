import { type Href, router } from 'expo-router';
import { useCallback } from 'react';

import { hrefToPath } from '@/links';

import { useDeferredLinkStore } from '../launch-links/useDeferredLinkStore';
import { useOnFocus } from './useOnFocus';

/** Follows the link with which the app was installed, once. */
export function AppsFlyerRedirect({ url }: { url: Href }) {
  const path = hrefToPath(url);
  const isWaiting = useDeferredLinkStore((state) => Boolean(state.route));
  useOnFocus(
    'Redirection Error:',
    useCallback(() => {
      if (!isWaiting) return;
      router.navigate(path);
      useDeferredLinkStore.getState().clearRoute();
    }, [isWaiting, path]),
  );
  return null;
}
