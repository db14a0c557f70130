import { getDurationInMs, getFormattedTimeDifferenceValue, getTimeDifference } from './timeDifference';

const SECOND = 1000;
const DAY = 86_400 * SECOND;

it.each([
  ['cuts to whole seconds', DAY + 7384.9 * SECOND, '01 02 03 04'],
  ['keeps its pairs', 59.999 * SECOND, '00 00 00 59'],
  ['counts all days', 123 * DAY, '123 00 00 00'],
  ['stops at zero', -5 * SECOND, '00 00 00 00'],
  ['takes a date that can not be read as over', getDurationInMs('soon'), '00 00 00 00'],
])('%s', (_, span, digits) => {
  const units = ['days', 'hours', 'minutes', 'seconds'] as const;
  const timeDifference = { value: getTimeDifference(span) };
  expect(units.map((unit) => getFormattedTimeDifferenceValue(timeDifference, unit)).join(' ')).toBe(digits);
});
