import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

import { Box, Text, theme, useFontScale } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

const COLLAPSED_LINES = 2;
const TURN_MS = 300;

interface Props {
  children: string;
  /** Comes once the whole text is open. */
  onExpanded: () => void;
}

/** Cuts a long text to its first lines, with a way to read on. */
export function ReadMoreReadLess({ children, onExpanded }: Props) {
  const { t } = useTranslation();
  const [isExpanded, setIsExpanded] = useState(false);
  const [isLong, setIsLong] = useState(false);
  const opacity = useSharedValue(1);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const turning = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isExpanded ? '180deg' : '0deg', { duration: TURN_MS }) }],
  }));
  const lineHeight = theme.textVariants.body_secondary.lineHeight * useFontScale();

  function toggle() {
    setIsExpanded(!isExpanded);
    opacity.set(withSequence(withTiming(0.5, { duration: 100 }), withTiming(1, { duration: 300 })));
    if (!isExpanded) setTimeout(onExpanded, TURN_MS);
  }

  return (
    <Pressable accessibilityRole={isLong ? 'button' : undefined} disabled={!isLong} onPress={toggle}>
      <Animated.View style={[{ gap: theme.spacing.s2 }, fading]}>
        <Text
          variant="body_secondary"
          aria-hidden
          style={styles.whole}
          onLayout={({ nativeEvent }) =>
            setIsLong(Math.round(nativeEvent.layout.height / lineHeight) > COLLAPSED_LINES)
          }
        >
          {children}
        </Text>
        <Text variant="body_secondary" numberOfLines={isExpanded ? undefined : COLLAPSED_LINES}>
          {children}
        </Text>
        {isLong && (
          <Box flexDirection="row" alignItems="center" gap="s2">
            <Text variant="body_semibold">{t(isExpanded ? 'SANTerms.ReadLess' : 'SANTerms.ReadMore')}</Text>
            <Animated.View style={turning}>
              <Icons.ChevronDownIcon color={theme.colors.black} width={16} height={16} />
            </Animated.View>
          </Box>
        )}
      </Animated.View>
    </Pressable>
  );
}

/** Never seen: its height tells how long the text is. */
const styles = StyleSheet.create({ whole: { position: 'absolute', width: '100%', opacity: 0, pointerEvents: 'none' } });
