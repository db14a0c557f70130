import {
  type BoxProps as KitBoxProps,
  type RestyleFunctionContainer,
  type VariantProps,
  boxRestyleFunctions,
  createRestyleComponent,
  createVariant,
} from '@shopify/restyle';
import type { ReactElement, Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';

import type { Theme } from './theme';

/** Style properties by theme names, such as `padding="s4"`, each also as a map by breakpoint. */
export type ThemedBoxProps = KitBoxProps<Theme>;

type OwnProps = ThemedBoxProps & VariantProps<Theme, 'boxVariants'>;

export type BoxProps = OwnProps & Omit<ViewProps, keyof OwnProps> & { ref?: Ref<View> };

const styling = [...boxRestyleFunctions, createVariant({ themeKey: 'boxVariants' })];

export const Box = createRestyleComponent(styling as RestyleFunctionContainer<OwnProps>[], View) as (
  props: BoxProps,
) => ReactElement;

/** A `Box` that also takes animated styles. */
export const AnimatedBox = Animated.createAnimatedComponent(Box);
