import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';

import { FullScreenLoader } from '@/design-system';
import { useGoHome } from '@/navigation';

import { useSignOut } from './useSignOut';

/** Signs the member out and leaves. */
export function LogoutScreen() {
  const { returnHref } = useLocalSearchParams<{ returnHref?: string }>();
  const signOut = useSignOut();
  const goHome = useGoHome();
  useFocusEffect(
    useCallback(() => {
      void signOut().then(() => (returnHref ? router.dismissTo(returnHref) : goHome()));
    }, [signOut, returnHref, goHome]),
  );
  return <FullScreenLoader />;
}
