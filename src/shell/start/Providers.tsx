import { ActionSheetProvider } from '@expo/react-native-action-sheet';
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { type PropsWithChildren, useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context';

import { SaveableProvider } from '@/cards';
import { ThemeProvider } from '@/design-system';
import { AppUpdatesProvider } from '@/features/debug';
import { WafTokenProvider, persistOptions, queryClient } from '@/network';
import { featureFlags } from '@/platform/feature-flags';

function useFlagUpdates() {
  useEffect(() => featureFlags.startStreaming(), []);
}

/** What every screen lives in, outermost first. */
export function Providers({ children }: PropsWithChildren) {
  useFlagUpdates();
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <WafTokenProvider>
        <AppUpdatesProvider>
          <SafeAreaProvider initialMetrics={initialWindowMetrics}>
            <ActionSheetProvider>
              <PersistQueryClientProvider client={queryClient} persistOptions={persistOptions}>
                <ThemeProvider>
                  <SaveableProvider>
                    <BottomSheetModalProvider>{children}</BottomSheetModalProvider>
                  </SaveableProvider>
                </ThemeProvider>
              </PersistQueryClientProvider>
            </ActionSheetProvider>
          </SafeAreaProvider>
        </AppUpdatesProvider>
      </WafTokenProvider>
    </GestureHandlerRootView>
  );
}
