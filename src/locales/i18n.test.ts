import fs from 'node:fs';
import path from 'node:path';

import type * as Locales from '.';
import waiting from './waitingForTranslators.json';

const readTables: string[] = [];

/** The module as it starts on a device of this language. */
function start(languageTag: string): typeof Locales {
  jest.resetModules();
  readTables.length = 0;
  jest.doMock('expo-localization', () => ({ getLocales: () => [{ languageTag }] }));
  for (const table of ['tables/de-AT', 'tables/en-GB', 'tables/fr-FR', 'copy/de-AT', 'copy/en-GB']) {
    const file = `./${table}.json`;
    jest.doMock(file, () => {
      readTables.push(table);
      return jest.requireActual(file);
    });
  }
  return jest.requireActual('.');
}

it.each([
  ['the device’s language', 'de-DE', 'NavigationTerms.Home', {}, 'Startseite'],
  ['a text that only English has', 'de-DE', 'AccountMarkupTerms.Legend_Legal', {}, 'Legal'],
  ['a region that speaks like its neighbour', 'de-CH', 'NavigationTerms.Home', {}, 'Startseite'],
  ['a language with few texts', 'pl-PL', 'NavigationTerms.Home', {}, 'Home'],
  ['a value', 'en-GB', 'SANTerms.AboutPartner', { partner: 'M&S <b>' }, 'About M&S <b>'],
  ['a value under replace', 'en-GB', 'SANTerms.AboutPartner', { replace: { partner: 'M&S' } }, 'About M&S'],
  [
    'an empty value',
    'en-GB',
    'RequestPartnerOffersTerms.RequestsForBrand',
    { num: '' },
    ' students have asked for this brand.',
  ],
  ['a value that stays out', 'en-GB', 'AccountTerms.IDCardGraduateExpiry', undefined, 'Access expires on {date}'],
  ['a service’s sentence', 'de-DE', 'Code:123. Only at {host}', { host: 'Shoes' }, 'Code:123. Only at Shoes'],
  ['no text at all', 'en-GB', '', {}, ''],
])('looks up %s', (_, language, key, values, text) => {
  const { i18n, translateServiceText } = start(language);
  expect(translateServiceText(i18n.t, key, values as Locales.TextValues)).toBe(text);
});

it('reads only the tables that a look-up needs', () => {
  const { i18n } = start('de-AT');
  i18n.t('NavigationTerms.Home');
  i18n.t('AccountMarkupTerms.Legend_Legal');
  i18n.t('NavigationTerms.Home');
  expect(readTables).toEqual(['tables/de-AT', 'tables/en-GB']);
});

it('fills the addresses that the build sets into texts of the web site', () => {
  const { i18n } = start('en-GB');
  const text = i18n.getFixedT('en-GB', 'copy')('AccountMarkupTerms.ExpectAnEmailFromQuorvex');
  expect(text).toContain('<strong>help@quorvex.example</strong>');
});

/** Phones are set to these, and services name them. */
const ON_PHONES =
  'ar-SA cs-CZ da-DK de-AT de-CH de-DE el-GR en-AU en-CA en-GB en-IE en-IN en-MY en-NZ en-SG en-US en-ZA es-AR es-CL ' +
  'es-CO es-ES es-MX fi-FI fr-BE fr-CA fr-CH fr-FR hu-HU id-ID it-IT ja-JP ko-KR ms-MY nb-NO nl-NL pl-PL pt-BR pt-PT ' +
  'ro-RO ru-RU sk-SK sv-SE th-TH tr-TR uk-UA vi-VN zh-CN zh-HK zh-MO zh-SG zh-TW';
const NOT_ON_PARTNER_PAGES = ['ar-SA', 'en-MY', 'es-AR'];

it('knows the codes of the app and of the partner’s pages', () => {
  const { isLocale } = start('en-GB');
  const phones = ON_PHONES.split(' ');
  const pages = [...phones.filter((code) => !NOT_ON_PARTNER_PAGES.includes(code)), 'it-CH', 'nl-BE'];
  const unknown = [...phones, ...pages.map((code) => `${code}_apple`)].filter((code) => !isLocale(code));
  expect(unknown).toEqual([]);
  expect(['it-CH', 'ar-SA_apple'].filter(isLocale)).toEqual([]);
});

it('says one day, and no days', () => {
  const { durationText, i18n } = start('en-GB');
  const texts = [0, 1, 2].map((days) => durationText(i18n.t, 'days', days));
  expect(texts).toEqual(['0 days', '1 day', '2 days']);
});

const placeholdersOf = (text = '') => [...new Set(text.match(/(?<={).*?(?=})/g))].sort();

/** These speak it in full; the others leave some texts or most of them to English. */
const COMPLETE: Locales.Locale[] = [
  ...(['ar-SA', 'de-AT', 'es-AR', 'es-CL', 'es-CO', 'es-ES', 'es-MX', 'fi-FI', 'fr-BE', 'fr-CA', 'fr-FR'] as const),
  ...(['it-IT', 'ja-JP', 'ko-KR', 'nb-NO', 'nl-NL', 'pt-BR', 'pt-PT', 'ru-RU', 'sv-SE', 'th-TH', 'vi-VN'] as const),
];

it('has each text in all of these languages, unless it waits for translators', () => {
  const { localeResources } = start('en-GB');
  const isMissing = (key: string) => COMPLETE.some((code) => !(key in localeResources[code].translation));
  const missing = Object.keys(localeResources['en-GB'].translation).filter(isMissing);
  const forgotten = missing.filter((key) => !waiting.includes(key));
  expect(
    forgotten.map(
      (key) => `Translate ${key} in src/locales/tables, or name it in src/locales/waitingForTranslators.json`,
    ),
  ).toEqual([]);
});

it('has the same keys and placeholders in every language', () => {
  const { localeResources } = start('en-GB');
  const english = localeResources['en-GB'].translation;
  const englishKeys = Object.keys(english) as Locales.AnyTextKey[];

  const faults = Object.entries(localeResources).flatMap(([code, { translation }]) => {
    const strays = Object.keys(translation).filter((key) => !(key in english));
    const faulty = englishKeys.filter((key) => {
      const text = translation[key];
      return text !== undefined && String(placeholdersOf(text)) !== String(placeholdersOf(english[key]));
    });
    return [...strays, ...faulty].map((key) => `${code} ${key}`);
  });
  expect(faults).toEqual([]);
});

/** What the pages of the web site look for in a text: values, links, and the places that they fill. */
const slotsOf = (text: string) => {
  const slots = text.match(/(?:class|data-track|href|role)=("|').*?\1|{[^{}:]+/g);
  return String([...new Set(slots)].sort());
};

/** Some languages word these without a place that the page fills, or with one more. */
const WORDED_FREELY = [
  ...[
    'BlacklistedEmail',
    'EmailAlreadyInUse',
    'IfNotReceivedJustEmailBelow',
    'InstitutionEmailAddress',
    'InvalidEmail',
  ],
  ...['NoAccountCopyFacebookLogin', 'OurServiceIsntAvailableInYourCountry', 'PleaseBePatientWhileWeReview'],
  ...['TheEmailYouEnteredDoesntMatchExpectedFormat', 'WeveJustSentAResetEmail'],
  ...['WeveJustSentAResetEmailIncompleteAccount', 'AutoAcceptTermsAndPrivacy_Web', 'ExplicitAcceptTermsAndPrivacy_Web'],
  ...['TermsConsent', 'DateFormatForEmails'],
];
const isWordedFreely = (key: string) => WORDED_FREELY.includes(key.split('.')[1] ?? '');

it('has the same keys, values and links in every language of the web site', () => {
  const { localeResources } = start('en-GB');
  const { copy: english, translation: shown } = localeResources['en-GB'];
  const partners = ['en-US_apple', 'en-GB_apple'] as const;
  const partnerEnglish = Object.assign({}, shown, english, ...partners.map((code) => localeResources[code].copy));
  const siteEnglish = { ...partnerEnglish, ...english };

  const faults = Object.entries(localeResources).flatMap(([code, { copy }]) => {
    const isGerman = code.startsWith('de-'); // holds the whole site, in words of its own
    const siteModels = isGerman ? english : siteEnglish;
    const models: Record<string, string> = code.endsWith('_apple') ? partnerEnglish : siteModels;
    const faulty = Object.entries(copy).filter(([key, text]) => {
      const model = models[key];
      if (model === undefined) return key in shown || !(isGerman || key.endsWith('.comment')); // a translator's note
      return !isWordedFreely(key) && !code.startsWith('en-') && slotsOf(text) !== slotsOf(model);
    });
    return faulty.map(([key]) => `${code} ${key}`);
  });
  expect(faults).toEqual([]);
});

/** After a change of the English texts this writes the file anew and fails once. */
it('lets the compiler know the placeholders of each text', () => {
  const file = path.join(__dirname, 'textPlaceholders.ts');
  const rows = Object.entries(start('en-GB').localeResources['en-GB'].translation).flatMap(([key, text]) => {
    const names = placeholdersOf(text).map((name) => `'${name}'`);
    return names.length > 0 ? [`  '${key}': ${names.join(' | ')};`] : [];
  });
  const head = '// Written by `npx jest src/locales`, from the English texts.\n// prettier-ignore\n';
  const current = `${head}export interface TextPlaceholders {\n${rows.join('\n')}\n}\n`;
  const known = fs.readFileSync(file, 'utf8');
  if (known === current) return;
  fs.writeFileSync(file, current);
  throw new Error('src/locales/textPlaceholders.ts is written anew: run it again.');
});

it('reads from the right in Arabic alone', () => {
  const directions = ['ar-SA', 'ar-EG', 'de-DE'].map((code) => start(code).getReadingDirection());
  expect(directions).toEqual(['rtl', 'ltr', 'ltr']);
});
