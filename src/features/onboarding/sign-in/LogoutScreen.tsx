import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';

import { FullScreenLoader } from '@/design-system';
import { useSignOut } from '@/member';
import { useGoHome } from '@/navigation';

/** Signs the member out and leaves. */
export function LogoutScreen() {
  const { returnHref } = useLocalSearchParams<'/logout'>();
  const signOut = useSignOut();
  const goHome = useGoHome();
  useFocusEffect(
    useCallback(() => {
      async function logoutUser() {
        await signOut();
        if (returnHref) router.dismissTo(returnHref);
        else goHome();
      }
      void logoutUser();
    }, [signOut, returnHref, goHome]),
  );
  return <FullScreenLoader />;
}
