import { type PropsWithChildren, useRef } from 'react';
import type { View } from 'react-native';

import { Box, InFront } from '@/design-system';

export const formSheetPresentation = 'formSheet';

/** The phone brings the sheet itself; what lies in it needs a height of its own. */
export function FormSheet({ children }: PropsWithChildren<{ height: number }>) {
  const sheet = useRef<View>(null);
  return (
    <InFront content={sheet}>
      <Box ref={sheet} flex={1} backgroundColor="background_default">
        {children}
      </Box>
    </InFront>
  );
}
