import { getLocales } from 'expo-localization';
import { Logger } from '@/logging';
import { isAppLocale, type Locale } from './localeResources';

export const FALLBACK_LOCALE = 'en-GB';

const LANGUAGE_DEFAULT_LOCALES: Record<string, Locale> = {
  cs: 'cs-CZ',
  da: 'da-DK',
  de: 'de-DE',
  el: 'el-GR',
  en: 'en-GB',
  es: 'es-ES',
  fi: 'fi-FI',
  fr: 'fr-FR',
  hu: 'hu-HU',
  id: 'id-ID',
  it: 'it-IT',
  ja: 'ja-JP',
  ko: 'ko-KR',
  ms: 'ms-MY',
  nb: 'nb-NO',
  nl: 'nl-NL',
  pl: 'pl-PL',
  pt: 'pt-PT',
  ro: 'ro-RO',
  ru: 'ru-RU',
  sk: 'sk-SK',
  sv: 'sv-SE',
  th: 'th-TH',
  tr: 'tr-TR',
  uk: 'uk-UA',
  vi: 'vi-VN',
  zh: 'zh-CN',
};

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
  return LANGUAGE_DEFAULT_LOCALES[language] ?? FALLBACK_LOCALE;
}
