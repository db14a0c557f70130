import { useLocalSearchParams } from 'expo-router';

import { Box } from '@/design-system';
import { Logger } from '@/logging';
import { PdfView } from '@/platform/pdf-view';

const reportFailure = (error: unknown) => Logger.error('PdfView', 'Error', error);

/** A document by its address. */
export function PdfViewScreen({ uri }: { uri?: string }) {
  const { route } = useLocalSearchParams<{ route: string }>();
  return (
    <Box flex={1} alignItems="center" backgroundColor="background_default">
      <PdfView uri={uri ?? route} onError={reportFailure} />
    </Box>
  );
}
