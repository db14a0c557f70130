import { type KeyboardEvent, type Ref } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';

import { useFontScale } from '../theme';

/** On the phone a text that can be pressed is a link by itself. Here it has to be made one, for the keyboard too. */
function asLink(onPress: TextProps['onPress']) {
  if (!onPress) return undefined;
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter') onPress(event as never);
  };
  return { accessibilityRole: 'link', onKeyDown } as const;
}

/** The phone draws texts in the size that its owner likes. A browser does so only where a page asks for it. */
function useOwnSize({ style, allowFontScaling = true, maxFontSizeMultiplier }: TextProps): TextProps['style'] {
  const fontScale = Math.min(useFontScale(), maxFontSizeMultiplier || Infinity);
  if (fontScale === 1 || !allowFontScaling) return style;
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
  return [
    style,
    fontSize !== undefined && { fontSize: fontSize * fontScale },
    lineHeight !== undefined && { lineHeight: lineHeight * fontScale },
  ];
}

export function TextBase(props: TextProps & { ref?: Ref<Text> }) {
  return (
    <Text
      {...asLink(props.onPress ?? undefined)}
      {...props}
      // Where the phone makes the letters smaller, a browser would cut the text.
      numberOfLines={props.adjustsFontSizeToFit ? undefined : props.numberOfLines}
      style={useOwnSize(props)}
    />
  );
}
