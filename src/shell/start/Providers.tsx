import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context';

import { SaveableProvider } from '@/cards';
import { GestureProvider, ReadingDirection, ThemeProvider, UnderOverlays } from '@/design-system';
import { WafTokenProvider, queryClient } from '@/network';
import { AppUpdatesProvider } from '@/updates';

/** What every screen lives in, outermost first. */
export const Providers = ({ children }: PropsWithChildren) => (
  <GestureProvider>
    <ReadingDirection>
      <WafTokenProvider>
        <AppUpdatesProvider>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <QueryClientProvider client={queryClient}>
              <ThemeProvider>
                <SaveableProvider>
                  <BottomSheetModalProvider>
                    <UnderOverlays>{children}</UnderOverlays>
                  </BottomSheetModalProvider>
                </SaveableProvider>
              </ThemeProvider>
            </QueryClientProvider>
          </SafeAreaProvider>
        </AppUpdatesProvider>
      </WafTokenProvider>
    </ReadingDirection>
  </GestureProvider>
);
