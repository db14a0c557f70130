import type { AppStateStatus } from 'react-native';

export interface AppStateFacility {
  /** "active" while the app is in the foreground. */
  current(): AppStateStatus;
  /** Calls the listener at each change; gives the function that ends this. */
  onChange(listener: (state: AppStateStatus) => void): () => void;
}
