import { useState } from 'react';
import { TextInput, type TextStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedProps, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Box, isSmallDevice, theme } from '@/design-system';

const { colors, textVariants } = theme;

const AnimatedTextInput = Animated.createAnimatedComponent(TextInput);

const digitStyle: TextStyle = {
  height: 40,
  padding: 0,
  textAlign: 'center',
  fontFamily: textVariants.body_medium.fontFamily,
  fontSize: 24,
  color: colors.primary_text,
  fontVariant: ['tabular-nums'],
};

type SegmentProps = { formattedValue: SharedValue<string> };

/** A text field, as it's the one text that an animation can change. */
function Digit({ formattedValue, place }: SegmentProps & { place: number }) {
  const animatedProps = useAnimatedProps(() => {
    const text = formattedValue.value.charAt(place) || '0';
    return { text, defaultValue: text };
  });
  return (
    <AnimatedTextInput
      editable={false}
      allowFontScaling={false} // they are large, and eight of them fill a line
      tabIndex={-1}
      style={digitStyle}
      animatedProps={animatedProps}
    />
  );
}

/** One box for each digit of a number, which no language writes from the right. */
export function Segment({ formattedValue }: SegmentProps) {
  const [width] = useState(() => (isSmallDevice() ? 30 : 36));
  const [digits, setDigits] = useState(2);
  useAnimatedReaction(
    () => formattedValue.value.length,
    (length, lengthBefore) => {
      if (length !== lengthBefore) scheduleOnRN(setDigits, length);
    },
  );
  return (
    <Box aria-hidden flexDirection="row" justifyContent="center" gap="s1" style={{ direction: 'ltr' }}>
      {Array.from({ length: digits }, (_, place) => (
        <Box key={place} width={width} height={40} alignItems="center" borderRadius={4} backgroundColor="off_white">
          <Digit formattedValue={formattedValue} place={place} />
        </Box>
      ))}
    </Box>
  );
}
