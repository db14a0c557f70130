import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { appState } from '@/platform/app-state';

import { createRowFlag, turnRowFlag } from './rowFlags';

/**
 * For the list that fills a screen: on while the member looks at that screen, off beneath another one and while the app
 * is in the background. So a return counts as a new look, and what is covered as unseen.
 */
export function useScreenFlag() {
  const [flag] = useState(createRowFlag);
  const isFocused = useIsFocused();
  useEffect(() => {
    const follow = () => turnRowFlag(flag, isFocused && appState.current() !== 'background');
    follow();
    return appState.onChange(follow);
  }, [flag, isFocused]);
  return flag;
}
