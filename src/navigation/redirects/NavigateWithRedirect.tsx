import { router } from 'expo-router';
import { useCallback } from 'react';

import { hrefToPath } from '@/links';

import type { RedirectProps } from './DismissToRedirect';
import { FallbackErrorMsg } from './FallbackErrorMsg';
import { useOnFocus } from './useOnFocus';

export function NavigateWithRedirect({ href, withAnchor = false }: RedirectProps) {
  const path = hrefToPath(href);
  useOnFocus(
    'Error during NavigateWithRedirect:',
    useCallback(() => router.navigate(path, { withAnchor }), [path, withAnchor]),
  );
  return <FallbackErrorMsg />;
}
