import { getLocales, type Locale } from 'expo-localization';

import { formatLocaleDate } from './formatLocaleDate';

jest.mock('expo-localization', () => ({ getLocales: jest.fn(() => [{ languageTag: 'en-GB' }]) }));

it('writes a date in the language of the texts around it, also when the phone has got another since', () => {
  jest.mocked(getLocales).mockReturnValue([{ languageTag: 'ar-SA' } as Locale]);
  expect(formatLocaleDate('2026-02-01T17:00:00Z')).toBe('01/02/2026 12:00:00');
});
