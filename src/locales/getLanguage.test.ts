import { getLocales, type Locale } from 'expo-localization';
import { Logger } from '@/logging';
import { getLanguage } from './getLanguage';

jest.mock('expo-localization', () => ({ getLocales: jest.fn() }));
jest.mock('@/logging', () => ({ Logger: { error: jest.fn() } }));

it.each([
  ['a table of its own', 'de-AT', 'de-AT'],
  ['a region without a table', 'de-LU', 'de-DE'],
  ['a language alone', 'nl', 'nl-NL'],
  ['a region that is a number', 'es-419', 'es-ES'],
  ['a language known by one region only', 'sv', 'sv-SE'],
  ['the same language elsewhere', 'ar-EG', 'en-GB'],
  ['regional preferences', 'pt-BR-u-mu-celsius', 'pt-BR'],
  ['regional preferences and no table', 'en-PH-u-fw-mon', 'en-GB'],
  ['a code of the partner’s pages', 'de-AT_apple', 'de-AT'],
  ['traditional script', 'zh-Hant-TW', 'zh-TW'],
  ['traditional script in a region of its own', 'zh-Hant-HK', 'zh-HK'],
  ['traditional script elsewhere', 'zh-Hant-US', 'zh-TW'],
  ['simplified script elsewhere', 'zh-Hans-US', 'zh-CN'],
])('%s: %s gives %s', (_, languageTag, locale) => {
  jest.mocked(getLocales).mockReturnValue([{ languageTag } as Locale]);
  expect(getLanguage()).toBe(locale);
});

it('reads English where the device keeps its language to itself', () => {
  const error = new Error('no locales');
  jest.mocked(getLocales).mockImplementation(() => {
    throw error;
  });
  expect(getLanguage()).toBe('en-GB');
  expect(Logger.error).toHaveBeenCalledWith('translations', 'Error getting language:', error);
});
