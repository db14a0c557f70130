import { useEffect, useState } from 'react';

import { FullScreenError, FullScreenLoader, useTheme } from '@/design-system';

interface Props {
  durationMs?: number;
  showSpinner?: boolean;
}

/** What a screen shows that should soon be left: nothing or a loader at first, then a way out. */
export function FallbackErrorMsg({ durationMs = 2000, showSpinner = false }: Props) {
  const { colors } = useTheme();
  const [isExpired, setIsExpired] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsExpired(true), durationMs);
    return () => clearTimeout(timer);
  }, [durationMs]);

  if (isExpired) return <FullScreenError style={{ backgroundColor: colors.background_secondary }} />;
  return showSpinner ? <FullScreenLoader /> : null;
}
