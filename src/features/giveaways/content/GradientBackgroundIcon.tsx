import { Box, Glow } from '@/design-system';
import type { Icon as IconComponent } from '@/design-system/icons';

interface GradientBackgroundIconProps {
  Icon: IconComponent;
  iconSize: number;
  iconColor: string;
  backgroundColor: string;
  width: number;
  height: number;
}

export const GradientBackgroundIcon = ({
  Icon,
  iconSize,
  iconColor,
  backgroundColor,
  width,
  height,
}: GradientBackgroundIconProps) => (
  <Box alignItems="center" justifyContent="center">
    <Glow color={backgroundColor} width={width} height={height} />
    <Box position="absolute">
      <Icon width={iconSize} height={iconSize} color={iconColor} />
    </Box>
  </Box>
);
