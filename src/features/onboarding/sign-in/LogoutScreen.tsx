import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';

import { FullScreenLoader } from '@/design-system';

import { useSignOut } from './useSignOut';

function goHome() {
  // Once would put the home tab on top of what was open before this screen.
  router.dismissTo('/');
  router.dismissTo('/');
}

/** Signs the member out and leaves. */
export function LogoutScreen() {
  const { returnHref } = useLocalSearchParams<{ returnHref?: string }>();
  const signOut = useSignOut();
  useFocusEffect(
    useCallback(() => {
      void signOut().then(() => (returnHref ? router.dismissTo(returnHref) : goHome()));
    }, [signOut, returnHref]),
  );
  return <FullScreenLoader />;
}
