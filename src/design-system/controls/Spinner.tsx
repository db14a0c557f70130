import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { Box, type BoxProps } from '../theme';

export type SpinnerProps = Pick<ActivityIndicatorProps, 'size' | 'color'> & Pick<BoxProps, 'style'>;

export function Spinner({ size = 'large', color = 'black', style }: SpinnerProps) {
  return (
    <Box flex={1} alignItems="center" justifyContent="center" backgroundColor="background_secondary" style={style}>
      <ActivityIndicator size={size} color={color} />
    </Box>
  );
}
