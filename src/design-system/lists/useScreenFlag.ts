import { useIsFocused } from 'expo-router';
import { createContext, use, useEffect, useState } from 'react';

import { appState } from '@/platform/app-state';

import { createRowFlag, turnRowFlag } from './rowFlags';

/** False while something covers the whole app, such as the splash screen. */
export const AppInSight = createContext(true);

/**
 * For the list that fills a screen: on while the member looks at that screen, off beneath another one and while the app
 * is covered or in the background. So a return counts as a new look, and what is covered as unseen.
 */
export function useScreenFlag() {
  const [flag] = useState(createRowFlag);
  const isFocused = useIsFocused();
  const isUncovered = use(AppInSight) && isFocused;
  useEffect(() => {
    const follow = () => turnRowFlag(flag, isUncovered && appState.current() !== 'background');
    follow();
    return appState.onChange(follow);
  }, [flag, isUncovered]);
  return flag;
}
