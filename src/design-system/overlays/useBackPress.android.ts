import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** While active, the phone's back button does this and nothing else. */
export function useBackPress(isActive: boolean, onBack: () => void) {
  const takePress = useEffectEvent(() => {
    onBack();
    return true;
  });
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => takePress());
    return () => subscription.remove();
  }, [isActive]);
}
