import { AppState } from 'react-native';

import type { AppStateFacility } from './types';

export const appState: AppStateFacility = {
  current: () => AppState.currentState,
  onChange(listener) {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
