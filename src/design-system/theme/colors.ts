import { tokens } from './tokens';

type Tokens = typeof tokens;

type PaletteName = { [Name in keyof Tokens]: Tokens[Name] extends string ? never : Name }[keyof Tokens];

type SnakeCase<Name extends string> = Name extends `${infer First}${infer Rest}`
  ? `${First extends Lowercase<First> ? First : `_${Lowercase<First>}`}${SnakeCase<Rest>}`
  : '';

/** `electric_blue_500` and the like. */
export type PaletteColorName = {
  [Name in PaletteName]: SnakeCase<Name> extends `_${infer Snake}` ? `${Snake}_${keyof Tokens[Name] & number}` : never;
}[PaletteName];

const snakeCase = (name: string) => name.replace(/[A-Z]/g, (capital) => `_${capital.toLowerCase()}`).replace(/^_/, '');

export function buildPaletteThemeColors() {
  const steps = Object.entries(tokens).flatMap(([name, token]) =>
    typeof token === 'string'
      ? []
      : Object.entries(token).map(([step, value]) => [`${snakeCase(name)}_${step}`, value]),
  );
  return Object.fromEntries(steps) as Record<PaletteColorName, string>;
}

const namedColors = {
  black: tokens.BLACK,
  black_04: tokens.BLACK_04,
  black_40: tokens.BLACK_40,
  black_75: tokens.BLACK_75,
  black_80: tokens.BLACK_80,
  white: tokens.WHITE,
  off_white: tokens.OFF_WHITE,
  background_secondary: tokens.BACKGROUND_SECONDARY,
  secondary: tokens.SECONDARY,
  primary: tokens.PRIMARY,
  success: tokens.SUCCESS,
  excitement: tokens.EXCITEMENT,
  nero: tokens.NERO,
  accent_primary: tokens.ACCENT_PRIMARY,
  primary_dark: tokens.PRIMARY_DARK,
  primary_main: tokens.PRIMARY_MAIN,
  primary_light: tokens.PRIMARY_LIGHT,
  primary_text: tokens.BLACK,
  error_text: tokens.ERROR_TEXT,
  secondary_main: tokens.SECONDARY_MAIN,
  info: tokens.INFO,
  error: tokens.ERROR,
  yellow: tokens.YELLOW,
  inverted: tokens.WHITE,
  inverted_contrast: tokens.INVERTED_CONTRAST,
  purple: tokens.PURPLE,
  purple_light: tokens.PURPLE_LIGHT,
  blue_dark: tokens.BLUE_DARK,
  blue_main: tokens.BLUE_MAIN,
  blue_light: tokens.BLUE_LIGHT,
  blue_light_interactive: tokens.BLUE_LIGHT_INTERACTIVE,
  silver_dark: tokens.SILVER_DARK,
  silver_main: tokens.SILVER_MAIN,
  silver_light: tokens.SILVER_LIGHT,
  grey_dark: tokens.GREY_DARK,
  grey_main: tokens.GREY_MAIN,
  pill_main: tokens.PILL_MAIN,
  pill_aubergine: tokens.PILL_AUBERGINE,
  pill_purple: tokens.PILL_PURPLE,
  pill_contrast: tokens.PILL_CONTRAST,
  background_default: tokens.BACKGROUND_DEFAULT,
  background_light: tokens.BACKGROUND_LIGHT,
  background_midLight: tokens.BACKGROUND_MIDLIGHT,
  background_mid: tokens.BACKGROUND_MID,
  background_midDark: tokens.BACKGROUND_MIDDARK,
  background_dark: tokens.BACKGROUND_DARK,
  background_alt: tokens.BACKGROUND_ALT,
  brand_main: tokens.BRAND_MAIN,
  brand_arctic_blue: tokens.BRAND_ARCTIC_BLUE,
  brand_sunburst_yellow: tokens.BRAND_SUNBURST_YELLOW,
  brand_spring_green: tokens.BRAND_SPRING_GREEN,
  brand_lime_green: tokens.BRAND_LIME_GREEN,
  brand_acid_green: tokens.BRAND_ACID_GREEN,
  brand_swamp_green: tokens.BRAND_SWAMP_GREEN,
  brand_forest_green: tokens.BRAND_FOREST_GREEN,
  brand_plum_pink: tokens.BRAND_PLUM_PINK,
  brand_light_pink: tokens.BRAND_LIGHT_PINK,
  brand_brown_yellow: tokens.BRAND_BROWN_YELLOW,
  brand_brown_green: tokens.BRAND_BROWN_GREEN,
  brand_lemon_yellow: tokens.BRAND_LEMON_YELLOW,
  brand_honey_yellow: tokens.BRAND_HONEY_YELLOW,
  brand_orchid_pink: '#FFA7EF',
  error_red: tokens.ERROR_RED,
  bubble_blue: tokens.BUBBLE_BLUE,
  slate_grey: tokens.SLATE_GREY,
};

export type ThemeColorName = keyof typeof namedColors | PaletteColorName;
export type BrandColorName = Extract<ThemeColorName, `brand_${string}`>;

/** Colours from outside are theme names or raw colours; a raw one goes into `style`, never into a colour property. */
export const isThemeColor = (name: string | undefined, themeColors: Record<string, string>): name is ThemeColorName =>
  name !== undefined && Object.hasOwn(themeColors, name);

export const colors: Record<ThemeColorName, string> = { ...namedColors, ...buildPaletteThemeColors() };
