import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { Easing, ReduceMotion, useSharedValue, withTiming } from 'react-native-reanimated';

import { getDurationInMs } from './timeDifference';

/** The milliseconds until a date, as one running animation: nothing is drawn anew while they pass. */
export function useAnimatedCountdownTimer(endDate: Date | string) {
  const timeLeft = useSharedValue(getDurationInMs(endDate));

  useFocusEffect(
    useCallback(() => {
      const duration = Math.max(getDurationInMs(endDate), 0);
      timeLeft.set(duration);
      // With less motion the animation would jump to its end, and this one tells the time.
      timeLeft.set(withTiming(0, { duration, easing: Easing.linear, reduceMotion: ReduceMotion.Never }));
    }, [endDate, timeLeft]),
  );

  return timeLeft;
}
