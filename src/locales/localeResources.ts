import type enGB from './tables/en-GB.json';
import type { TextPlaceholders } from './textPlaceholders';

/** The keys that code may look up: en-GB holds a text for each, so a missing one fails the type check. */
export type AnyTextKey = keyof typeof enGB;

/** Those of texts that need no values, such as labels. */
export type TextKey = Exclude<AnyTextKey, keyof TextPlaceholders>;

type Table = Partial<Record<AnyTextKey, string>>;

/** A language whose texts aren't written yet: it's recognised, and every text comes from en-GB. */
const noTable = (): Table => ({});

/**
 * Every code that a device can select. To add a language, put its table into `tables/` and name it here.
 * A table is read on its first look-up, so the languages that nobody uses cost nothing.
 */
const tables = {
  'ar-SA': noTable,
  'cs-CZ': noTable,
  'da-DK': noTable,
  'de-AT': (): Table => require('./tables/de-AT.json'),
  'de-CH': (): Table => require('./tables/de-CH.json'),
  'de-DE': (): Table => require('./tables/de-DE.json'),
  'el-GR': noTable,
  'en-AU': noTable,
  'en-CA': noTable,
  'en-GB': (): Table => require('./tables/en-GB.json'),
  'en-IE': noTable,
  'en-IN': noTable,
  'en-MY': noTable,
  'en-NZ': noTable,
  'en-SG': noTable,
  'en-US': noTable,
  'en-ZA': noTable,
  'es-AR': noTable,
  'es-CL': noTable,
  'es-CO': noTable,
  'es-ES': noTable,
  'es-MX': noTable,
  'fi-FI': noTable,
  'fr-BE': noTable,
  'fr-CA': noTable,
  'fr-CH': noTable,
  'fr-FR': noTable,
  'hu-HU': noTable,
  'id-ID': noTable,
  'it-IT': noTable,
  'ja-JP': noTable,
  'ko-KR': noTable,
  'ms-MY': noTable,
  'nb-NO': noTable,
  'nl-NL': noTable,
  'pl-PL': noTable,
  'pt-BR': noTable,
  'pt-PT': noTable,
  'ro-RO': noTable,
  'ru-RU': noTable,
  'sk-SK': noTable,
  'sv-SE': noTable,
  'th-TH': noTable,
  'tr-TR': noTable,
  'uk-UA': noTable,
  'vi-VN': noTable,
  'zh-CN': noTable,
  'zh-HK': noTable,
  'zh-MO': noTable,
  'zh-SG': noTable,
  'zh-TW': noTable,
};

export type Locale = keyof typeof tables;

export const isLocale = (code: string): code is Locale => Object.hasOwn(tables, code);

export const localeResources = {} as Record<Locale, { readonly translation: Table }>;

for (const [code, readTable] of Object.entries(tables)) {
  let resource: { translation: Table } | undefined;
  Object.defineProperty(localeResources, code, {
    enumerable: true,
    get: () => (resource ??= { translation: readTable() }),
  });
}
