import { hide, preventAutoHideAsync } from 'expo-splash-screen';

import type { Splash } from './types';

export { SplashCover } from './SplashCover';

export const splash: Splash = {
  keep: () => void preventAutoHideAsync(),
  hide,
};
