import type { PropsWithChildren } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box, makeStyles, useResponsiveScreenPadding } from '../theme';

/** Side padding of each cell of a list in columns. */
export const COLUMN_GUTTER = 's1_5';

/** One cell of a list in columns. */
export const ColumnComponent = ({ children }: PropsWithChildren) => (
  <Box flex={1} paddingHorizontal={COLUMN_GUTTER}>
    {children}
  </Box>
);

/** The gap between the rows of a grid. */
export const ItemSeparatorComponent = () => <Box paddingTop="s3" />;

/** For a grid inside content that already has the screen padding: lines its outer cards up with that. */
export const GridContainer = ({ children }: PropsWithChildren) => (
  <Box marginHorizontal={`-${COLUMN_GUTTER}`}>{children}</Box>
);

/** For a grid that is the screen's own list: its outer cards stand at the screen padding. */
export const useScreenContainerStyles = makeStyles(function useStyles({ spacing, breakpoints }) {
  const screenPadding = spacing[useResponsiveScreenPadding()];
  const { bottom } = useSafeAreaInsets();
  return {
    contentContainer: {
      alignSelf: 'center',
      width: '100%',
      maxWidth: breakpoints.maxWidth,
      paddingTop: spacing.s4,
      paddingBottom: bottom,
      paddingHorizontal: screenPadding - spacing[COLUMN_GUTTER],
    },
  };
});
