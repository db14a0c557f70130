import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';

import { FullScreenLoader } from '@/design-system';
import { useAuth } from '@/member';

/** Signs the member out and leaves. */
export function LogoutScreen() {
  const { returnHref } = useLocalSearchParams<{ returnHref?: string }>();
  const { logout } = useAuth();
  useFocusEffect(
    useCallback(() => {
      void logout().then(() => router.dismissTo(returnHref || '/'));
    }, [logout, returnHref]),
  );
  return <FullScreenLoader />;
}
