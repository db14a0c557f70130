import { router } from 'expo-router';
import { useEffect } from 'react';

import { incomingLinks } from '@/platform/links';

import { redirectSystemPath } from './redirectSystemPath';
import { readInitialLink } from './useInitialDeepLink';

function handToRouter(link: string, initial: boolean) {
  const path = redirectSystemPath({ path: link, initial });
  if (path?.startsWith('/')) router.navigate(path);
}

/** Plays the phone's part: links of the control page go through the router as those on a phone do. */
export function useSystemLinks() {
  useEffect(() => {
    void readInitialLink().then((link) => link && handToRouter(link, true));
    return incomingLinks.onLink((link) => handToRouter(link, false));
  }, []);
}
