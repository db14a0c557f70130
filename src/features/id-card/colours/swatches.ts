import { type ThemeColorName, theme } from '@/design-system';

/** The colours that a card is drawn in. */
export interface IdCardSwatch {
  front: { background: string; accent: string; logo: string; accentText: string; primaryText: string };
  back: {
    background: string;
    accent: string;
    logo: string;
    /** Of the QR code and the code printed below it. */
    code: string;
    badge: { background: string; foreground: string };
    primaryText: string;
  };
}

type Name = ThemeColorName;

/** The text on the badge comes last. */
function swatch(
  [background, accent, logo]: [background: Name, accent: Name, logo: Name],
  back: [background: Name, accent: Name, logo: Name, code: Name, badge: Name],
): IdCardSwatch {
  const { colors } = theme;
  return {
    front: {
      background: colors[background],
      accent: colors[accent],
      logo: colors[logo],
      accentText: colors[accent],
      primaryText: colors[logo],
    },
    back: {
      background: colors[back[0]],
      accent: colors[back[1]],
      logo: colors[back[2]],
      code: colors[back[3]],
      badge: { background: colors[back[1]], foreground: colors[back[4]] },
      primaryText: colors.mono_700,
    },
  };
}

export const STUDENT_DEFAULT_SWATCH = swatch(
  ['electric_blue_500', 'mint_green_400', 'mono_100'],
  ['electric_blue_200', 'electric_blue_300', 'electric_blue_400', 'electric_blue_600', 'electric_blue_500'],
);

export const GRADUATE_DEFAULT_SWATCH = swatch(
  ['lime_green_400', 'mint_green_700', 'mono_700'],
  ['mint_green_200', 'mint_green_300', 'mint_green_400', 'mono_600', 'mint_green_500'],
);

/** What staff can pick besides, in the order in which it's offered. */
export const COLOR_SWATCHES = [
  swatch(
    ['electric_blue_400', 'orchid_pink_400', 'mono_700'],
    ['electric_blue_200', 'electric_blue_300', 'electric_blue_400', 'mono_600', 'electric_blue_500'],
  ),
  swatch(
    ['brand_forest_green', 'brand_lemon_yellow', 'mono_100'],
    ['mint_green_200', 'mint_green_400', 'mint_green_400', 'mono_600', 'mono_700'],
  ),
  swatch(
    ['arctic_blue_500', 'neon_pink_500', 'mono_700'],
    ['arctic_blue_200', 'arctic_blue_300', 'arctic_blue_500', 'arctic_blue_700', 'arctic_blue_600'],
  ),
  swatch(
    ['honey_yellow_500', 'electric_blue_700', 'mono_700'],
    ['honey_yellow_100', 'honey_yellow_300', 'honey_yellow_500', 'honey_yellow_700', 'honey_yellow_700'],
  ),
  swatch(
    ['neon_pink_500', 'arctic_blue_300', 'mono_100'],
    ['neon_pink_100', 'neon_pink_300', 'neon_pink_500', 'neon_pink_700', 'neon_pink_600'],
  ),
  swatch(
    ['orchid_pink_700', 'lime_green_400', 'mono_100'],
    ['orchid_pink_100', 'orchid_pink_300', 'orchid_pink_500', 'orchid_pink_700', 'orchid_pink_600'],
  ),
  swatch(
    ['slate_grey_600', 'arctic_blue_400', 'mono_100'],
    ['slate_grey_100', 'slate_grey_300', 'slate_grey_500', 'slate_grey_700', 'slate_grey_600'],
  ),
  swatch(
    ['lime_green_500', 'electric_blue_700', 'mono_700'],
    ['lime_green_100', 'lime_green_300', 'lime_green_500', 'lime_green_700', 'lime_green_700'],
  ),
  swatch(
    ['mint_green_600', 'honey_yellow_400', 'mono_100'],
    ['mint_green_100', 'mint_green_300', 'mint_green_500', 'mint_green_700', 'mint_green_700'],
  ),
  swatch(
    ['electric_blue_700', 'arctic_blue_400', 'mono_100'],
    ['electric_blue_100', 'electric_blue_300', 'electric_blue_500', 'electric_blue_700', 'electric_blue_700'],
  ),
  swatch(
    ['honey_yellow_300', 'orchid_pink_600', 'mono_700'],
    ['orchid_pink_100', 'orchid_pink_300', 'honey_yellow_500', 'orchid_pink_700', 'orchid_pink_600'],
  ),
];

/** Colours count by their value: several names may stand for one. */
export const isSameSwatch = (one: IdCardSwatch, other: IdCardSwatch) =>
  one.front.background === other.front.background && one.front.accent === other.front.accent;
