import { useEffect, useState } from 'react';

import { Logger } from '@/logging';
import { incomingLinks } from '@/platform/links';

/** The link that started the app; false when none did, null until that is known. */
export function useInitialDeepLink() {
  const [link, setLink] = useState<string | false | null>(null);

  useEffect(() => {
    let isMounted = true;
    incomingLinks
      .initial()
      .catch((error: unknown) => {
        Logger.warn('useInitialDeepLink', 'Error fetching initial URL', error);
        return null;
      })
      .then((url) => {
        if (isMounted) setLink(url || false);
      });
    return () => {
      isMounted = false;
    };
  }, []);

  return link;
}
