import { useEffect, useState } from 'react';

import { PATIENCE_MS } from '@/config';
import { FullScreenError, FullScreenLoader } from '@/design-system';

interface Props {
  durationMs?: number;
  showSpinner?: boolean;
}

/** What a screen shows that should soon be left: nothing or a loader at first, then a way out. */
export function FallbackErrorMsg({ durationMs = PATIENCE_MS.redirect, showSpinner = false }: Props) {
  const [isExpired, setIsExpired] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsExpired(true), durationMs);
    return () => clearTimeout(timer);
  }, [durationMs]);

  if (isExpired) return <FullScreenError />;
  return showSpinner ? <FullScreenLoader /> : null;
}
