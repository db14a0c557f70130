import { useEffect, useState } from 'react';

/** Whether something has been on its way for longer than that. The time starts anew for another `attempt`. */
export function useIsOverdue(isOnItsWay: boolean, patienceMs: number, attempt?: unknown) {
  const [isOverdue, setIsOverdue] = useState(false);
  useEffect(() => {
    if (!isOnItsWay) return undefined;
    const timer = setTimeout(() => setIsOverdue(true), patienceMs);
    return () => {
      clearTimeout(timer);
      setIsOverdue(false);
    };
  }, [isOnItsWay, patienceMs, attempt]);
  return isOverdue;
}
