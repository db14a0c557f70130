import type { ComponentType } from 'react';

import type { Splash } from './types';

/** The page brings its own cover (public/index.html), so that there is something to see before the first script. */
export const splash: Splash = {
  keep: () => {},
  hide: () => {
    if (typeof document !== 'undefined') document.getElementById('splash')?.remove();
  },
};

export const SplashCover: ComponentType = () => null;
