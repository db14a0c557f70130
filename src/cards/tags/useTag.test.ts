import { act, renderHook } from '@testing-library/react-native';

import { happen } from '@/platform/stand-in';
import { aBenefit } from '@/testing/services';

import { useTag } from './useTag';

const NOW = Date.parse('2026-05-01T12:00:00Z');
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const tagsOf = (fields: object) =>
  renderHook(useTag)
    .result.current.calculateBenefitTagsProps(aBenefit(1, fields) as never)
    .map(({ text }) => text);

it.each([
  ['seconds', 30_000, ['1 minute']],
  ['almost an hour', HOUR - 1000, ['59 minutes']],
  ['an hour', HOUR, ['1 hour']],
  ['two days and a bit', 49 * HOUR - MINUTE, ['48 hours']],
  ['from 49 hours on in days', 49 * HOUR, ['2 days']],
  ['more than a month', 31 * DAY, []],
  ['no time', 0, []],
])('tells the time left: %s', (_, span, texts) => {
  expect(tagsOf({ endDate: new Date(NOW + span).toISOString() })).toEqual(texts);
});

it('counts down on a page that stays open, and after a night in the background', () => {
  const benefit = aBenefit(1, { endDate: new Date(NOW + 12 * HOUR).toISOString() });
  const { result } = renderHook(() => useTag().calculateBenefitTagProps(benefit as never)?.text);
  expect(result.current).toBe('12 hours');
  renderHook(useTag).unmount(); // another offer goes out of sight
  act(() => jest.advanceTimersByTime(MINUTE));
  expect(result.current).toBe('11 hours');
  jest.setSystemTime(NOW + 10 * HOUR); // timers rest meanwhile
  act(() => happen('appstate', { state: 'active' }));
  expect(result.current).toBe('2 hours');
});

it('tells first what ends', () => {
  const endDate = new Date(NOW + 5 * DAY).toISOString();
  expect(tagsOf({ endDate, content: { isBoosted: true, isExclusive: true } })).toEqual([
    '5 days',
    'Exclusive',
    'Boosted',
  ]);
  expect(renderHook(useTag).result.current.calculateBenefitTagProps(null)).toBeUndefined();
});
