import { useEffect, useState } from 'react';

import { Logger } from '@/logging';
import { incomingLinks } from '@/platform/links';

/** The link that started the app; null when none did. Never fails. */
export const readInitialLink = () =>
  incomingLinks.initial().catch((error: unknown) => {
    Logger.warn('useInitialDeepLink', 'Error fetching initial URL', error);
    return null;
  });

/** The same for a component: false when no link started the app, null until that is known. */
export function useInitialDeepLink() {
  const [link, setLink] = useState<string | false | null>(null);

  useEffect(() => {
    let isMounted = true;
    void readInitialLink().then((url) => {
      if (isMounted) setLink(url || false);
    });
    return () => {
      isMounted = false;
    };
  }, []);

  return link;
}
