import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

import { type Theme, theme } from './theme';

type Styles<Names extends string> = Record<Names, ViewStyle & TextStyle & ImageStyle>;

/**
 * Turns a function of the theme into a hook that gives its styles. The function may call hooks itself; then name it
 * like one, so that linter and compiler treat it as one: `makeStyles(function useCardStyles({ spacing }) { … })`.
 */
export const makeStyles =
  <Result extends Partial<Styles<string>>>(useStyles: (theme: Theme) => Result) =>
  (): Result =>
    useStyles(theme);
