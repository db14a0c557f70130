import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { Box, UnreachableNotice } from '@/design-system';
import { Logger } from '@/logging';
import { PdfView } from '@/platform/pdf-view';

/** A document by its address. */
export function PdfViewScreen({ uri }: { uri?: string }) {
  const { route } = useLocalSearchParams<{ route: string }>();
  const [hasFailed, setHasFailed] = useState(false);

  function fail(error: unknown) {
    Logger.error('PdfView', 'Error', error);
    setHasFailed(true);
  }

  return (
    <Box flex={1} alignItems="center" backgroundColor="background_default">
      {hasFailed ? (
        <UnreachableNotice onRetry={() => setHasFailed(false)} />
      ) : (
        <PdfView uri={uri ?? route} onError={fail} />
      )}
    </Box>
  );
}
