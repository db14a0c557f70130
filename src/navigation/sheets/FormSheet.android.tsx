import type { PropsWithChildren } from 'react';

import { Box } from '@/design-system';

export const formSheetPresentation = 'formSheet';

/** The phone brings the sheet itself; what lies in it needs a height of its own. */
export const FormSheet = ({ children }: PropsWithChildren<{ height: number }>) => (
  <Box flex={1} backgroundColor="background_default">
    {children}
  </Box>
);
