import { useCallback } from 'react';

import { showProblem } from './showProblem';
import { useAuth } from './useAuth';

/** Signs the member out, and tells them when this phone may still hold their account. */
export function useSignOut() {
  const { logout } = useAuth();
  // Screens sign out when they get focus, so this has to stay the same function.
  return useCallback(async () => {
    const isSignedOut = await logout();
    if (!isSignedOut) showProblem();
    return isSignedOut;
  }, [logout]);
}
