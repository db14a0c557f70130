import { createBox } from '@shopify/restyle';
import { Children, type ReactElement, type ReactNode, type Ref } from 'react';
import { TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native';

import { Text } from '../text';
import { type ButtonVariantName, type Theme, type ThemedBoxProps, theme } from '../theme';
import { useThrottle } from './useThrottle';

type PressableBoxProps = ThemedBoxProps & Omit<TouchableOpacityProps, keyof ThemedBoxProps> & { ref?: Ref<View> };

const PressableBox = createBox<Theme>(TouchableOpacity) as (props: PressableBoxProps) => ReactElement;

export type ButtonProps = PressableBoxProps & {
  variant?: ButtonVariantName;
  /** Shortest time between two presses that count; 0 lets all through. */
  throttleWait?: number;
};

const isPlainText = (children: ReactNode) => {
  const parts = Children.toArray(children);
  return parts.length > 0 && parts.every((part) => typeof part !== 'object');
};

/** The phone tells of selected buttons, the browser of pressed ones. */
const selectedState = (selected: boolean | undefined) => ({
  accessibilityState: { selected },
  'aria-pressed': selected,
});

/** Plain text in it is drawn in the variant's text style, anything else as it comes. */
export function Button({
  variant = 'defaults',
  throttleWait = 1000,
  onPress,
  accessibilityState,
  children,
  ...props
}: ButtonProps) {
  const { button, text } = theme.buttonVariants[variant];
  const throttledPress = useThrottle(onPress ?? undefined, throttleWait);
  const { busy, checked, disabled, expanded, selected } = accessibilityState ?? { disabled: props.disabled };

  return (
    <PressableBox
      accessibilityRole="button"
      // Under these names the state reaches the browser too.
      aria-busy={busy}
      aria-checked={checked}
      aria-disabled={disabled}
      aria-expanded={expanded}
      {...selectedState(selected)}
      onPress={throttledPress}
      {...button}
      {...props}
    >
      {isPlainText(children) ? (
        <Text allowFontScaling={false} {...text}>
          {children}
        </Text>
      ) : (
        children
      )}
    </PressableBox>
  );
}
