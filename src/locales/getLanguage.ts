import { getLocales } from 'expo-localization';
import { Logger } from '@/logging';
import { type Locale, appLocales, isAppLocale } from './localeResources';

export const FALLBACK_LOCALE = 'en-GB';

/** Of languages that we speak as in several regions. */
const LANGUAGE_DEFAULT_LOCALES: Record<string, Locale> = {
  de: 'de-DE',
  en: 'en-GB',
  es: 'es-ES',
  fr: 'fr-FR',
  pt: 'pt-PT',
  zh: 'zh-CN',
};

/** Only Saudi Arabia's phones show Arabic. */
const NOWHERE_ELSE = ['ar'];

const defaultLocale = (language: string) =>
  LANGUAGE_DEFAULT_LOCALES[language] ??
  appLocales.find((code) => code.startsWith(`${language}-`) && !NOWHERE_ELSE.includes(language)) ??
  FALLBACK_LOCALE;

/** The locale whose texts fit the device's language now. */
export function getLanguage(): Locale {
  try {
    return localeOf(getLocales()[0]?.languageTag ?? FALLBACK_LOCALE);
  } catch (error) {
    Logger.error('translations', 'Error getting language:', error);
    return FALLBACK_LOCALE;
  }
}

function localeOf(tag: string): Locale {
  if (isAppLocale(tag)) return tag;

  // Android puts a script and the owner's regional preferences into the tag: "zh-Hant-TW", "pt-BR-u-mu-celsius".
  const [, language = '', script, region] = /^([a-z]+)(?:-([A-Z][a-z]{3}))?(?:-([A-Z]{2}))?/.exec(tag) ?? [];
  const languageAndRegion = `${language}-${region}`;
  if (isAppLocale(languageAndRegion)) return languageAndRegion;
  if (language === 'zh' && script === 'Hant') return 'zh-TW';
  return defaultLocale(language);
}
