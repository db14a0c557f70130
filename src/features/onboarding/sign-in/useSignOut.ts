import { useCallback } from 'react';

import { useAuth } from '@/member';

import { showProblem } from './showProblem';

/** Signs the member out, and tells them when this phone may still hold their account. */
export function useSignOut() {
  const { logout } = useAuth();
  // Screens sign out when they get focus, so this has to stay the same function.
  return useCallback(async () => {
    if (!(await logout())) showProblem();
  }, [logout]);
}
