import { ThemeProvider as KitThemeProvider } from '@shopify/restyle';
import type { PropsWithChildren } from 'react';

import { useFontsReady } from './fonts';
import { theme } from './theme';

/** Belongs above every `Box`, `Text` and `Button`. Draws nothing until the fonts are there. */
export function ThemeProvider({ children }: PropsWithChildren) {
  const isReady = useFontsReady();
  return <KitThemeProvider theme={theme}>{isReady && children}</KitThemeProvider>;
}
