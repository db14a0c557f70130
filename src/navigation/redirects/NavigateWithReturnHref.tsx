import { router, useGlobalSearchParams, useSegments } from 'expo-router';
import { useCallback, useState } from 'react';

import { appendParams, hrefToPath, toRouteParam } from '@/links';

import { usePendingLinkStore } from '../launch-links/usePendingLinkStore';
import type { RedirectProps } from './DismissToRedirect';
import { FallbackErrorMsg } from './FallbackErrorMsg';
import { getReturnPath } from './getReturnPath';
import { useOnFocus } from './useOnFocus';

const isGroup = (segment: string) => segment.startsWith('(');

/**
 * The route on screen, with all its parameters. The path that the router reports is decoded, so it wouldn't lead back
 * to a web page, whose address is one of its segments.
 */
function useCurrentPath() {
  const segments: string[] = useSegments();
  const { route, ...params } = useGlobalSearchParams();
  // The address of a page that has closed stays with the screens beneath it, and may hold a secret.
  const isWebPage = segments.includes('[route]');
  const path = `/${segments.filter((segment) => !isGroup(segment)).join('/')}`;
  return getReturnPath(path, isWebPage ? { route, ...params } : params);
}

/** Opens a flow once, and tells it where to send the member when it ends. */
export function NavigateWithReturnHref({ href, withAnchor = false }: RedirectProps) {
  const currentPath = useCurrentPath();
  const pendingRoute = usePendingLinkStore((state) => state.route);
  const [hasNavigated, setHasNavigated] = useState(false);

  const returnHref = pendingRoute ? hrefToPath(pendingRoute) : currentPath;
  const path = hrefToPath(appendParams(href, { returnHref: toRouteParam(returnHref) }));
  useOnFocus(
    `Error during NavigateWithReturnHref ${hrefToPath(href)}:`,
    useCallback(() => {
      if (hasNavigated) return;
      router.navigate(path, { withAnchor });
      setHasNavigated(true);
      usePendingLinkStore.getState().clearRoute();
    }, [hasNavigated, path, withAnchor]),
  );

  // It stands beside other screens, which the member may come back to before the flow has ended.
  return hasNavigated ? null : <FallbackErrorMsg />;
}
