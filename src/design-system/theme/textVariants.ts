import { i18n } from '@/locales';

/** The weight lies in the family, so no text style sets one. */
export const fonts = {
  quorvex: { regular: 'QuorvexWebBook', medium: 'QuorvexWebDemi', bold: 'QuorvexWebHeavy' },
  inter: {
    regular: 'Inter18pt-Regular',
    medium: 'Inter18pt-Medium',
    semiBold: 'Inter18pt-SemiBold',
    bold: 'Inter18pt-Bold',
  },
} as const;

const { quorvex, inter } = fonts;

const variants = {
  defaults: { fontFamily: quorvex.regular, fontSize: 14, lineHeight: 20, color: 'primary_text' },
  button_small: { fontFamily: quorvex.regular, fontSize: 12, lineHeight: 16, color: 'primary_text' },
  button_medium: { fontFamily: quorvex.medium, fontSize: 14, lineHeight: 20, color: 'primary_text' },
  body_small_medium: { fontFamily: inter.medium, fontSize: 12, lineHeight: 14 },
  body_small: { fontFamily: inter.regular, fontSize: 12, lineHeight: 16 },
  body: { fontFamily: inter.regular, fontSize: 14, lineHeight: 20, color: 'primary_text' },
  body_secondary: { fontFamily: inter.regular, fontSize: 14, lineHeight: 20, color: 'secondary' },
  // The usual red of errors is too pale for letters of this size.
  error: { fontFamily: inter.regular, fontSize: 14, lineHeight: 20, color: 'neon_pink_600' },
  error_semibold: { fontFamily: inter.semiBold, fontSize: 14, lineHeight: 20, color: 'neon_pink_600' },
  body_semibold: { fontFamily: inter.semiBold, fontSize: 14, lineHeight: 20, color: 'primary_text' },
  body_large_semibold: { fontFamily: inter.semiBold, fontSize: 18, lineHeight: 22, color: 'primary_text' },
  sub_title: { fontFamily: quorvex.regular, fontSize: 18, lineHeight: 21, color: 'secondary' },
  sub_title_medium: { fontFamily: quorvex.medium, fontSize: 18, lineHeight: 21, color: 'secondary' },
  body_medium: { fontFamily: inter.medium, fontSize: 14, lineHeight: 20, color: 'primary_text' },
  body_medium_menu: { fontFamily: inter.medium, fontSize: 16, lineHeight: 20, color: 'primary_text' },
  body_bold: { fontFamily: inter.bold, fontSize: 14, lineHeight: 20, color: 'primary_text' },
  headline: { fontFamily: quorvex.medium, fontSize: 22, lineHeight: 28, color: 'primary_text' },
  link: { fontFamily: inter.regular, fontSize: 14, lineHeight: 17, color: 'primary_main' },
  heavy: { fontFamily: quorvex.bold, fontSize: 22, lineHeight: 28, color: 'primary_text' },
  header_title: { fontFamily: quorvex.medium, fontSize: 16, lineHeight: 22, color: 'secondary' },
} as const;

export type TextVariantName = keyof typeof variants;

/** Languages with letters that the brand's font lacks, and those of them that Inter lacks, too. */
const WITHOUT_BRAND_FONT = ['ar', 'el', 'ja', 'ko', 'ru', 'th', 'uk', 'vi', 'zh'];
const WITHOUT_INTER = ['ar', 'ja', 'ko', 'th', 'zh'];

const [language = ''] = i18n.language.split('-');

const IN_PLACE_OF_BRAND: Record<string, string> = {
  [quorvex.regular]: inter.regular,
  [quorvex.medium]: inter.semiBold,
  [quorvex.bold]: inter.bold,
};
const BOLD: string[] = [inter.semiBold, inter.bold];

type Variant = (typeof variants)[TextVariantName];

/** A font that lacks a letter takes it from another one, which mixes two looks in a word and is never bold. */
function withLetters(variant: Variant) {
  if (!WITHOUT_BRAND_FONT.includes(language)) return variant;
  const fontFamily = IN_PLACE_OF_BRAND[variant.fontFamily] ?? variant.fontFamily;
  const isSystems = WITHOUT_INTER.includes(language) && BOLD.includes(fontFamily);
  return isSystems ? { ...variant, fontFamily: undefined, fontWeight: 'bold' } : { ...variant, fontFamily };
}

export const textVariants = Object.fromEntries(
  Object.entries(variants).map(([name, variant]) => [name, withLetters(variant)]),
) as typeof variants;
