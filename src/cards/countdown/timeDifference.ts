import type { SharedValue } from 'react-native-reanimated';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export type CountdownUnit = 'days' | 'hours' | 'minutes' | 'seconds';

export type TimeDifference = Record<CountdownUnit, number>;

/** Milliseconds until a date, negative once it has passed. A date that can't be read counts as passed. */
export function getDurationInMs(endDate: Date | string) {
  const duration = new Date(endDate).getTime() - Date.now();
  return Number.isNaN(duration) ? 0 : duration;
}

/** What remains in each unit after the larger ones. */
export function getTimeDifference(durationMs: number): TimeDifference {
  'worklet';
  const left = Math.max(durationMs, 0);
  return {
    days: Math.floor(left / DAY),
    hours: Math.floor(left / HOUR) % 24,
    minutes: Math.floor(left / MINUTE) % 60,
    seconds: Math.floor(left / SECOND) % 60,
  };
}

export function getFormattedTimeDifferenceValue(
  timeDifference: Pick<SharedValue<TimeDifference>, 'value'>,
  unit: CountdownUnit,
) {
  'worklet';
  return String(timeDifference.value[unit]).padStart(2, '0');
}
