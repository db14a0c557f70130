import { useEffect, useEffectEvent } from 'react';

import { type RowFlag, followRowFlag } from './rowFlags';

/** Runs the step when the row comes into view, and while it's there whenever it shows something else. */
export function useOnSeen(isVisible: RowFlag | undefined, step: () => void, shown?: unknown) {
  const look = useEffectEvent((isSeen: boolean) => {
    if (isSeen) step();
  });
  useEffect(() => followRowFlag(isVisible, look), [isVisible, shown]);
}
