import { copyTables } from './copyTables';
import type enGB from './tables/en-GB.json';
import type { TextPlaceholders } from './textPlaceholders';

/** The keys that code may look up: en-GB holds a text for each, so a missing one fails the type check. */
export type AnyTextKey = keyof typeof enGB;

/** Those of texts that need no values, such as labels. */
export type TextKey = Exclude<AnyTextKey, keyof TextPlaceholders>;

type Table = Partial<Record<AnyTextKey, string>>;

/** A region's table holds what people say differently there; null takes a text away, and English shows. */
type Changes = Partial<Record<AnyTextKey, string | null>>;

const changed = (table: Table, changes: Changes) =>
  Object.fromEntries(Object.entries({ ...table, ...changes }).filter(([, text]) => text !== null)) as Table;

/** Every text comes from en-GB. */
const english = (): Table => ({});

/**
 * Every code that a device can select. To add a language, put its table into `tables/` and name it here.
 * A table is read on its first look-up, so the languages that nobody uses cost nothing.
 */
const tables = {
  'ar-SA': (): Table => require('./tables/ar-SA.json'),
  'cs-CZ': (): Table => require('./tables/cs-CZ.json'),
  'da-DK': (): Table => require('./tables/da-DK.json'),
  'de-AT': (): Table => require('./tables/de-AT.json'),
  'de-CH': (): Table => changed(tables['de-AT'](), require('./tables/de-CH.json')),
  'de-DE': (): Table => tables['de-AT'](),
  'el-GR': (): Table => require('./tables/el-GR.json'),
  'en-AU': english,
  'en-CA': english,
  'en-GB': (): Table => require('./tables/en-GB.json'),
  'en-IE': english,
  'en-IN': english,
  'en-MY': english,
  'en-NZ': english,
  'en-SG': english,
  'en-US': english,
  'en-ZA': english,
  'es-AR': (): Table => changed(tables['es-MX'](), require('./tables/es-AR.json')),
  'es-CL': (): Table => changed(tables['es-MX'](), require('./tables/es-CL.json')),
  'es-CO': (): Table => tables['es-MX'](),
  'es-ES': (): Table => require('./tables/es-ES.json'),
  'es-MX': (): Table => changed(tables['es-ES'](), require('./tables/es-MX.json')),
  'fi-FI': (): Table => require('./tables/fi-FI.json'),
  'fr-BE': (): Table => tables['fr-FR'](),
  'fr-CA': (): Table => changed(tables['fr-FR'](), require('./tables/fr-CA.json')),
  'fr-CH': english,
  'fr-FR': (): Table => require('./tables/fr-FR.json'),
  'hu-HU': (): Table => require('./tables/hu-HU.json'),
  'id-ID': (): Table => require('./tables/id-ID.json'),
  'it-IT': (): Table => require('./tables/it-IT.json'),
  'ja-JP': (): Table => require('./tables/ja-JP.json'),
  'ko-KR': (): Table => require('./tables/ko-KR.json'),
  'ms-MY': (): Table => require('./tables/ms-MY.json'),
  'nb-NO': (): Table => require('./tables/nb-NO.json'),
  'nl-NL': (): Table => require('./tables/nl-NL.json'),
  'pl-PL': (): Table => require('./tables/pl-PL.json'),
  'pt-BR': (): Table => require('./tables/pt-BR.json'),
  'pt-PT': (): Table => require('./tables/pt-PT.json'),
  'ro-RO': (): Table => require('./tables/ro-RO.json'),
  'ru-RU': (): Table => require('./tables/ru-RU.json'),
  'sk-SK': (): Table => require('./tables/sk-SK.json'),
  'sv-SE': (): Table => require('./tables/sv-SE.json'),
  'th-TH': (): Table => require('./tables/th-TH.json'),
  'tr-TR': (): Table => require('./tables/tr-TR.json'),
  'uk-UA': (): Table => require('./tables/uk-UA.json'),
  'vi-VN': (): Table => require('./tables/vi-VN.json'),
  'zh-CN': (): Table => require('./tables/zh-CN.json'),
  'zh-HK': (): Table => require('./tables/zh-HK.json'),
  'zh-MO': (): Table => tables['zh-HK'](),
  'zh-SG': (): Table => tables['zh-CN'](),
  'zh-TW': (): Table => require('./tables/zh-TW.json'),
};

export type Locale = keyof typeof tables;

/** A partner's web pages say things their own way, in nearly all languages of ours and in two regions more. */
const UNKNOWN_TO_PARTNER = ['ar-SA', 'en-MY', 'es-AR'] as const;
const ONLY_OF_PARTNER = ['it-CH', 'nl-BE'] as const;

export type PartnerLocale =
  `${Exclude<Locale, (typeof UNKNOWN_TO_PARTNER)[number]> | (typeof ONLY_OF_PARTNER)[number]}_apple`;

/** Texts for the web site, which the app carries and never shows. */
export type CopyTable = Readonly<Record<string, string>>;

/** A language without a table of its own takes the English one. */
export type CopyTables = Readonly<Partial<Record<Locale | PartnerLocale, () => CopyTable | undefined>>>;

type Resource = {
  /** What the app shows. */
  readonly translation: Table;
  /** What it only carries: read when somebody asks for this namespace. */
  readonly copy: CopyTable;
};

/** Whether a device can select it. */
export const isAppLocale = (code: string): code is Locale => Object.hasOwn(tables, code);

export const appLocales = Object.keys(tables) as Locale[];
const partnerLocales = [...appLocales, ...ONLY_OF_PARTNER]
  .filter((code) => !(UNKNOWN_TO_PARTNER as readonly string[]).includes(code))
  .map((code) => `${code}_apple` as PartnerLocale);

function resourceOf(code: Locale | PartnerLocale): Resource {
  let translation: Table | undefined;
  let copy: CopyTable | undefined;
  return {
    get translation() {
      return (translation ??= isAppLocale(code) ? tables[code]() : english());
    },
    get copy() {
      return (copy ??= copyTables[code]?.() ?? {});
    },
  };
}

export const localeResources = Object.fromEntries(
  [...appLocales, ...partnerLocales].map((code) => [code, resourceOf(code)]),
) as Record<Locale | PartnerLocale, Resource>;

export const isLocale = (code: string): code is Locale | PartnerLocale => Object.hasOwn(localeResources, code);
