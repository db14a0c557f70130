import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * Keeps the screen open while `mayLeave` says no. The phone's back button then does `onBack` instead. Neither holds
 * while a link has opened something above.
 */
export function useBlockBackNavigation(mayLeave: () => boolean, onBack: () => void) {
  const navigation = useNavigation();
  const isBlocked = useEffectEvent(() => navigation.isFocused() && !mayLeave());
  const takePress = useEffectEvent(() => {
    if (!isBlocked()) return false;
    onBack();
    return true;
  });

  useEffect(() => {
    const press = BackHandler.addEventListener('hardwareBackPress', () => takePress());
    const stopListening = navigation.addListener('beforeRemove', (event) => {
      if (isBlocked()) event.preventDefault();
    });
    return () => {
      press.remove();
      stopListening();
    };
  }, [navigation]);
}
