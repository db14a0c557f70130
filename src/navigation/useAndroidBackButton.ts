import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { BackHandler } from 'react-native';

/** False leaves the press to the router. */
function closeApp() {
  if (router.canDismiss()) return false;
  BackHandler.exitApp();
  return true;
}

/** The phone's back button leaves the app while the calling screen has focus, unless that lies on top of another. */
export function useAndroidBackButton() {
  useFocusEffect(
    useCallback(() => {
      const listener = BackHandler.addEventListener('hardwareBackPress', closeApp);
      return () => listener.remove();
    }, []),
  );
}
