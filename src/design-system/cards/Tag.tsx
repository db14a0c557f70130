import type { StyleProp, ViewStyle } from 'react-native';

import type { Icon as IconComponent } from '../icons';
import { Text } from '../text';
import { Box, type ThemeColorName, theme } from '../theme';

export type TagProps = {
  text: string;
  Icon?: IconComponent;
  backgroundColor: ThemeColorName;
  /** Follows from the background when absent. */
  color?: ThemeColorName;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Tags are as short as the cards are narrow: in larger letters their words would break. */
const LARGEST_SCALE = 1.5;

const foregrounds: Partial<Record<ThemeColorName, ThemeColorName>> = {
  brand_spring_green: 'brand_forest_green',
  brand_lime_green: 'brand_brown_green',
  brand_lemon_yellow: 'brand_brown_yellow',
  brand_orchid_pink: 'brand_plum_pink',
};

/** The small coloured pill on cards. The icon of the same name is `Icons.Tag`. */
export function Tag({ text, Icon, backgroundColor, color, containerStyle }: TagProps) {
  const foreground = color ?? foregrounds[backgroundColor] ?? 'black_75';
  return (
    <Box flexShrink={1} style={containerStyle}>
      <Box
        flexDirection="row"
        alignItems="center"
        justifyContent="center"
        paddingHorizontal="s2"
        paddingVertical="s1"
        borderRadius={4}
        style={{ backgroundColor: theme.colors[backgroundColor] }}
      >
        {Icon && <Icon width={16} height={16} color={theme.colors[foreground]} />}
        <Text
          variant="body_small_medium"
          color={foreground}
          marginStart="s1"
          flexShrink={1}
          numberOfLines={2}
          maxFontSizeMultiplier={LARGEST_SCALE}
        >
          {text}
        </Text>
      </Box>
    </Box>
  );
}
