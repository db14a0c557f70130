import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PATIENCE_MS } from '@/config';
import { Box, Spinner, UnreachableNotice, useIsOverdue } from '@/design-system';
import { Logger } from '@/logging';
import { PdfView } from '@/platform/pdf-view';

/** A document by its address. */
export function PdfViewScreen({ uri }: { uri?: string }) {
  const { route } = useLocalSearchParams<'/my-quorvex/pdfview/[route]'>();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(1);
  const isOverdue = useIsOverdue(state === 'loading', PATIENCE_MS.pdf, attempt);

  function fail(error: unknown) {
    Logger.error('PdfView', 'Error', error);
    setState('failed');
  }

  function retry() {
    setState('loading');
    setAttempt(attempt + 1);
  }

  return (
    <Box flex={1} alignItems="center" backgroundColor="background_default">
      {/* On a slow line it goes on loading under the notice. */}
      {state !== 'failed' && (
        <PdfView key={attempt} uri={uri ?? route} onReady={() => setState('ready')} onError={fail} />
      )}
      {state !== 'ready' && (
        <View style={StyleSheet.absoluteFill}>
          {state === 'failed' || isOverdue ? (
            <UnreachableNotice onRetry={retry} />
          ) : (
            <Spinner style={{ backgroundColor: 'transparent' }} />
          )}
        </View>
      )}
    </Box>
  );
}
