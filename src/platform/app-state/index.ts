import { AppState, type AppStateStatus } from 'react-native';

import { onHappening } from '@/platform/stand-in';

import type { AppStateFacility } from './types';

/** Set by the control page or a test, which can send the app to the background while its page stays in sight. */
let played: AppStateStatus | undefined;

export const appState: AppStateFacility = {
  current: () => played ?? AppState.currentState,
  onChange(listener) {
    const subscription = AppState.addEventListener('change', listener);
    const stopPlaying = onHappening('appstate', (body) => {
      played = (body as { state: AppStateStatus }).state;
      listener(played);
    });
    return () => {
      subscription.remove();
      stopPlaying();
    };
  },
};
