/*
 * Draws a primary button that its parent can put into a failing state through a ref. One flag
 * drives it all: while it's set, the button shakes, shows another icon and text, which is
 * announced too, and is disabled. A timer clears the flag, so the parent has nothing to reset.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

import { Button, type ButtonProps, Text, theme, useAnnouncement } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

const STEP_MS = 50;
const ERROR_MS = 750;

const step = (offset: number) => withTiming(offset, { duration: STEP_MS });

export interface PrimaryButtonHandle {
  /** Shakes the button and asks to try again, for a moment in which it takes no presses. */
  triggerError: () => void;
}

type Props = Omit<ButtonProps, 'ref' | 'children'> & {
  IconOfAction: Icon;
  text: string;
  ref?: Ref<PrimaryButtonHandle>;
};

export function AnimatedPrimaryButton({ IconOfAction, text, ref, ...button }: Props) {
  const { t } = useTranslation();
  const [isFailing, setIsFailing] = useState(false);
  const offset = useSharedValue(0);
  const shaking = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  useImperativeHandle(ref, () => ({ triggerError: () => setIsFailing(true) }), []);

  // Five steps of 50 ms make 250 ms. The last one goes to 0, else the button would come to rest 10
  // beside its place.
  const shake = useEffectEvent(() => offset.set(withSequence(step(-10), step(10), step(-10), step(10), step(0))));
  // Depends on the flag alone: another trigger within the 750 ms changes nothing, so it neither
  // restarts the shake nor prolongs the failure. Unmounting clears the timer.
  useEffect(() => {
    if (!isFailing) return undefined;
    shake();
    const timer = setTimeout(() => setIsFailing(false), ERROR_MS);
    return () => clearTimeout(timer);
  }, [isFailing]);

  const failure = isFailing ? t('ErrorTerms.RetryCopy') : undefined;
  useAnnouncement(failure);
  const ShownIcon = isFailing ? Icons.ExclamationIcon : IconOfAction;
  return (
    <Animated.View testID="animated-primary-button" style={shaking}>
      <Button
        variant="primary"
        flexDirection="row"
        gap="s2"
        paddingHorizontal="s3"
        disabled={isFailing}
        opacity={isFailing ? 0.6 : 1}
        {...button}
      >
        <ShownIcon color={theme.colors.white} width={24} height={24} />
        <Text variant="body_semibold" color="white" flexShrink={1}>
          {failure ?? text}
        </Text>
      </Button>
    </Animated.View>
  );
}
