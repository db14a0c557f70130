import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { Box, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';

interface Props {
  code: string;
  /** From 0, the code, to 1, the tick that says it was copied. */
  copied: SharedValue<number>;
  /** The button that copies. */
  children: ReactElement;
}

export function CodeToCopy({ code, copied, children }: Props) {
  const codeFading = useAnimatedStyle(() => ({ opacity: 1 - copied.value }));
  const tickFading = useAnimatedStyle(() => ({ opacity: copied.value }));
  return (
    <Box
      flexDirection="row"
      // A code that is too long to stand beside the button stands above it, in one piece. Beside it, it takes the room.
      flexWrap="wrap"
      alignItems="stretch"
      minHeight={48}
      borderWidth={1}
      borderRadius={24}
      borderColor="electric_blue_500"
      overflow="hidden"
    >
      <Box flexGrow={99} minHeight={46} justifyContent="center" paddingHorizontal="s4">
        <Animated.View style={codeFading}>
          <Text testID="benefit-code" variant="body_semibold" color="secondary" textAlign="center" selectable>
            {code}
          </Text>
        </Animated.View>
        <Animated.View
          testID="copied-tick"
          pointerEvents="none"
          style={[StyleSheet.absoluteFill, styles.tick, tickFading]}
        >
          <Icons.TickIcon color={theme.colors.success} width={24} height={24} />
        </Animated.View>
      </Box>
      <Box flexGrow={1} minWidth={104} justifyContent="center" backgroundColor="blue_main">
        {children}
      </Box>
    </Box>
  );
}

const styles = StyleSheet.create({ tick: { alignItems: 'center', justifyContent: 'center' } });
