import { type TextProps as KitTextProps, createText } from '@shopify/restyle';
import type { ReactElement, Ref } from 'react';
import type { Text, TextProps } from 'react-native';

import type { Theme } from '../theme';
import { TextBase } from './TextBase';

type OwnProps = KitTextProps<Theme>;

export type ThemedTextProps = OwnProps & Omit<TextProps, keyof OwnProps> & { ref?: Ref<Text> };

/** Text by the theme's names: `variant`, `color` and spacing. */
export const ThemedText = createText<Theme>(TextBase) as (props: ThemedTextProps) => ReactElement;
