import { type KeyboardEvent, type Ref } from 'react';
import { Text, type TextProps } from 'react-native';

/** On the phone a text that can be pressed is a link by itself. Here it has to be made one, for the keyboard too. */
function asLink(onPress: TextProps['onPress']) {
  if (!onPress) return undefined;
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Enter') onPress(event as never);
  };
  return { accessibilityRole: 'link', onKeyDown } as const;
}

export function TextBase(props: TextProps & { ref?: Ref<Text> }) {
  return <Text {...asLink(props.onPress ?? undefined)} {...props} />;
}
