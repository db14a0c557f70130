import { colors } from './colors';
import { spacing } from './spacing';
import { textVariants } from './textVariants';

const breakpoints = { phone: 0, tablet: 768, desktop: 1024, maxWidth: 1200 };

const pressable = { alignItems: 'center', justifyContent: 'center', activeOpacity: 0.7 } as const;

const buttonVariants = {
  primary: {
    button: { ...pressable, backgroundColor: 'primary_main', borderRadius: 48, minHeight: 48, paddingVertical: 's2' },
    text: { color: 'white', textAlign: 'center' },
  },
  /** Without a fill: plain text in it is white on whatever lies behind, so wrap a dark label in `Text`. */
  secondary: {
    button: {
      ...pressable,
      borderColor: 'black',
      borderWidth: 1,
      borderRadius: 40,
      minHeight: 40,
      paddingVertical: 's1_5',
    },
    text: { color: 'white', textAlign: 'center' },
  },
  secondary_filled: {
    button: {
      ...pressable,
      borderColor: 'black',
      borderWidth: 1,
      backgroundColor: 'black',
      borderRadius: 40,
      minHeight: 40,
      paddingVertical: 's1_5',
    },
    text: { color: 'white', textAlign: 'center', variant: 'button_medium' },
  },
  text: {
    button: { ...pressable, padding: 's2' },
    text: { color: 'black', variant: 'button_medium' },
  },
  defaults: { button: { activeOpacity: 0.7 }, text: {} },
} as const;

const boxVariants = {
  defaults: {},
  constrainMaxWidth: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: breakpoints.maxWidth,
    paddingHorizontal: { phone: 's4', tablet: 's16', desktop: 's16', maxWidth: 's4' },
  },
  /** Takes back the padding of a parent with `constrainMaxWidth`. */
  fullBleed: {
    marginHorizontal: { phone: '-s4', tablet: '-s16', desktop: '-s16', maxWidth: '-s4' },
  },
} as const;

export const theme = {
  breakpoints,
  colors,
  spacing,
  /** Shadows for the `boxShadow` style. */
  elevations: {
    1: '0 0 2px 0 rgba(0, 0, 0, 0.15)',
    2: '0 0 5px 0 rgba(0, 0, 0, 0.08)',
    3: '0 0 8px 0 rgba(58, 58, 58, 0.08)',
    4: '0 10px 30px 0 rgba(0, 45, 80, 0.1)',
  },
  boxVariants,
  buttonVariants,
  textVariants,
} as const;

export type Theme = typeof theme;
export type ButtonVariantName = keyof typeof buttonVariants;
export type BoxVariantName = keyof typeof boxVariants;
