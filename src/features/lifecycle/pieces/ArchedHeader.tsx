import { StyleSheet } from 'react-native';

import { Box, Glow, Text, type ThemeColorName, isSmallDevice, theme } from '@/design-system';
import type { Icon as IconComponent } from '@/design-system/icons';

export interface ArchedHeaderProps {
  title: string;
  color: ThemeColorName;
  Icon?: IconComponent;
  iconSize?: number;
}

/** So much larger than the header, an oval ends it in a slight bow, however wide and high it is. */
const ARCH = {
  position: 'absolute',
  bottom: 0,
  start: '-125%',
  width: '350%',
  height: '350%',
  borderBottomStartRadius: '50%',
  borderBottomEndRadius: '50%',
} as const;

export function ArchedHeader({ title, color, Icon, iconSize }: ArchedHeaderProps) {
  const letters = isSmallDevice() ? { fontSize: 16, lineHeight: 21 } : { fontSize: 20, lineHeight: 28 };
  return (
    <Box alignItems="center" gap="s4" paddingHorizontal="s10" paddingTop="s8" paddingBottom="s6">
      <Box style={[ARCH, { backgroundColor: theme.colors[color] }]} />
      <Box style={StyleSheet.absoluteFill} alignItems="center" justifyContent="center" opacity={0.3} overflow="hidden">
        <Glow color={theme.colors.white} width={280} height={182} />
      </Box>
      {Icon && (
        <Box>
          <Icon color={theme.colors.nero} width={iconSize} height={iconSize} />
        </Box>
      )}
      <Text variant="heavy" {...letters} color="nero" textAlign="center" accessibilityRole="header">
        {title}
      </Text>
    </Box>
  );
}
