import { Line, Svg } from 'react-native-svg';

import { silent, theme } from '@/design-system';

export const DashedLine = () => (
  <Svg {...silent} width="100%" height={1}>
    <Line x2="100%" stroke={theme.colors.silver_main} strokeWidth={8} strokeDasharray="3, 2" />
  </Svg>
);
