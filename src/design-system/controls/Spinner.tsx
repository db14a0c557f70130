import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { useTranslation } from '@/locales';

import { Box, type BoxProps, theme } from '../theme';

type LoadingCircleProps = Pick<ActivityIndicatorProps, 'size' | 'color'>;

export function LoadingCircle({ size = 'large', color = theme.colors.black }: LoadingCircleProps) {
  const { t } = useTranslation();
  return <ActivityIndicator size={size} color={color} accessibilityLabel={t('AppTerms.Loading')} />;
}

export type SpinnerProps = LoadingCircleProps & Pick<BoxProps, 'style'>;

/** In the middle of its place. */
export function Spinner({ style, ...circle }: SpinnerProps) {
  return (
    <Box flex={1} alignItems="center" justifyContent="center" backgroundColor="background_secondary" style={style}>
      <LoadingCircle {...circle} />
    </Box>
  );
}
