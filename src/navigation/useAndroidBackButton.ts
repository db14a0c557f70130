import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { BackHandler } from 'react-native';

function closeApp() {
  BackHandler.exitApp();
  return true;
}

/** The phone's back button leaves the app while the calling screen has focus. */
export function useAndroidBackButton() {
  useFocusEffect(
    useCallback(() => {
      const listener = BackHandler.addEventListener('hardwareBackPress', closeApp);
      return () => listener.remove();
    }, []),
  );
}
