import { type Href, router } from 'expo-router';
import { useCallback } from 'react';

import { hrefToPath } from '@/links';

import { FallbackErrorMsg } from './FallbackErrorMsg';
import { useOnFocus } from './useOnFocus';

export interface RedirectProps {
  href: Href;
  /** Puts the first screen of the target's group beneath the target. */
  withAnchor?: boolean;
}

/** Returns to `href` when it lies beneath, else replaces this screen with it. */
export function DismissToRedirect({ href, withAnchor = false }: RedirectProps) {
  const path = hrefToPath(href); // as a text, an equal route is no change
  useOnFocus(
    'Error during DismissToRedirect:',
    useCallback(() => router.dismissTo(path, { withAnchor }), [path, withAnchor]),
  );
  return <FallbackErrorMsg />;
}
