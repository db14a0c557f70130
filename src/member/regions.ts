import { getLocales } from 'expo-localization';

export const DEFAULT_REGION = 'GB';
export const DEFAULT_LOCALE = 'en-GB';

/** Regions where Quorvex is at home, in the order in which they are offered, with the language of their content. */
export const SUPPORTED_REGIONS_DEFAULT_LOCALES: Readonly<Record<string, string>> = {
  AT: 'de-AT',
  AU: 'en-AU',
  CA: 'en-CA',
  DE: 'de-DE',
  DK: 'da-DK',
  ES: 'es-ES',
  FR: 'fr-FR',
  GB: 'en-GB',
  IE: 'en-IE',
  IN: 'en-IN',
  IT: 'it-IT',
  NL: 'nl-NL',
  NZ: 'en-NZ',
  US: 'en-US',
};

export const SUPPORTED_REGIONS: readonly string[] = Object.keys(SUPPORTED_REGIONS_DEFAULT_LOCALES);

const tidy = (code: string | null | undefined) => code?.trim().toUpperCase() ?? '';

export const isSupportedRegion = (code: string | null | undefined) => SUPPORTED_REGIONS.includes(tidy(code));

export const defaultLocaleOf = (region: string) => SUPPORTED_REGIONS_DEFAULT_LOCALES[region] ?? DEFAULT_LOCALE;

/** Region that the phone is set to, when it's a supported one. */
export function deviceRegion() {
  const code = tidy(getLocales()[0]?.regionCode);
  return isSupportedRegion(code) ? code : undefined;
}
