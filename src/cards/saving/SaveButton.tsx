import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Box, Button, type ButtonVariantName, theme, useRecyclingState } from '@/design-system';
import { useTranslation } from '@/locales';

import { HeartAnimated } from './HeartAnimated';
import { HeartStatic, type SaveButtonVariation } from './HeartStatic';

/** Lets a caller press the button from elsewhere. */
export interface SaveButtonHandle {
  isSaved: boolean;
  onPress: () => void;
  onPressIn: () => void;
  onPressOut: () => void;
}

export type SaveButtonProps = {
  /** Of the item that is saved: a list hands the same button on to other items, and their hearts start anew. */
  itemId: string;
  /** What it saves, for who can't see the card around. */
  itemName?: string;
  isSaved: boolean;
  onPress?: () => void;
  variation?: SaveButtonVariation;
  buttonVariant?: ButtonVariantName;
  accessibilityHint?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<SaveButtonHandle>;
};

const { colors } = theme;

/** The label says already what a press does. */
const withoutPressedState = { 'aria-pressed': undefined };

const circle = { width: 40, height: 40, borderRadius: 20 };

export function SaveButton({
  itemId,
  itemName,
  isSaved,
  onPress,
  variation = 'default',
  buttonVariant,
  accessibilityHint,
  style,
  children,
  ref,
}: SaveButtonProps) {
  const { t } = useTranslation();
  const [isPressed, setIsPressed] = useRecyclingState(false, [itemId]);
  // Lists are full of hearts, so only those that were pressed carry the animation.
  const [wasPressed, setWasPressed] = useRecyclingState(false, [itemId]);

  // Pressing changes no sizes: the list around needn't measure again.
  const touch = {
    onPressIn: () => setIsPressed(true, true),
    onPressOut: () => setIsPressed(false, true),
    onPress: () => {
      setWasPressed(true, true);
      onPress?.();
    },
  };
  useImperativeHandle(ref, () => ({ isSaved, ...touch }));

  const Heart = wasPressed ? HeartAnimated : HeartStatic;
  return (
    <Button
      {...touch}
      testID="save-button"
      variant={buttonVariant}
      throttleWait={0}
      activeOpacity={0.7}
      // A tap beyond the circle's edge would also be one on the picture below, and open it.
      hitSlop={variation === 'on-image' ? 0 : 10}
      flexDirection="row"
      accessibilityLabel={[t(isSaved ? 'Saveable.Remove' : 'Saveable.Add'), itemName].filter(Boolean).join(', ')}
      accessibilityHint={accessibilityHint}
      accessibilityState={{ selected: isSaved }}
      {...withoutPressedState}
      style={[
        { alignItems: 'center', justifyContent: 'center' },
        variation === 'on-image' && [circle, { backgroundColor: isSaved ? colors.white : colors.black_40 }],
        style,
      ]}
    >
      <Box width={24} height={24} alignItems="center" justifyContent="center">
        <Heart isSaved={isSaved} isPressed={isPressed} variation={variation} />
      </Box>
      {children}
    </Button>
  );
}
