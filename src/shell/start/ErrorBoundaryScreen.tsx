import { useEffect } from 'react';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { FullScreenError, ThemeProvider } from '@/design-system';
import { Sentry } from '@/logging';
import { forgetAnswers } from '@/network';
import { splash } from '@/platform/splash';

/** Takes the place of the whole app when drawing it fails. */
export function ErrorBoundaryScreen({ error }: { error: Error }) {
  useEffect(() => {
    splash.hide(); // an early failure would lie hidden beneath it
    forgetAnswers(); // the next start would fail over the same ones
    Sentry.captureException(error, { tags: { screen: 'ErrorBoundary' } });
  }, [error]);

  return (
    <ThemeProvider>
      <SafeAreaProvider>
        <SafeAreaView style={{ flex: 1 }}>
          <FullScreenError />
        </SafeAreaView>
      </SafeAreaProvider>
    </ThemeProvider>
  );
}
