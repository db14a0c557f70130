import { useEffect, useState } from 'react';
import type { AppStateStatus } from 'react-native';

import { appState as facility } from '@/platform/app-state';

/** Not known while the component is first drawn, so that what waits for "active" runs after that. */
export function useAppState() {
  const [appState, setAppState] = useState<AppStateStatus>();
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the first drawing must not know it yet
    setAppState(facility.current());
    return facility.onChange(setAppState);
  }, []);
  return { appState };
}
