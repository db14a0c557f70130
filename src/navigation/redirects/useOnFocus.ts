import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';

import { Logger } from '@/logging';

/**
 * Takes the member elsewhere each time the screen that holds the redirect has focus, and again whenever `leave`
 * becomes another function while it has. A failure leaves them where they are, and the log says `failure`.
 */
export function useOnFocus(failure: string, leave: () => void) {
  useFocusEffect(
    useCallback(() => {
      try {
        leave();
      } catch (error) {
        Logger.error('redirects', failure, error);
      }
    }, [failure, leave]),
  );
}
