import { type RefObject, useEffect, useEffectEvent } from 'react';
import { BackHandler, type View } from 'react-native';

/** Meanwhile the phone's back button does this and nothing else. */
export function useBackPress(_content: RefObject<View | null>, onBack: (() => void) | undefined) {
  const isActive = onBack !== undefined;
  const takePress = useEffectEvent(() => {
    onBack?.();
    return true;
  });
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => takePress());
    return () => subscription.remove();
  }, [isActive]);
}
