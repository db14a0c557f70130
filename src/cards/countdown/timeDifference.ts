const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export type CountdownUnit = 'days' | 'hours' | 'minutes' | 'seconds';

/** Milliseconds until a date, negative once it has passed. A date that can't be read counts as passed. */
export function getDurationInMs(endDate: Date | string) {
  const duration = new Date(endDate).getTime() - Date.now();
  return Number.isNaN(duration) ? 0 : duration;
}

/** What remains in each unit after the larger ones. */
function getTimeDifference(durationMs: number): Record<CountdownUnit, number> {
  'worklet';
  const left = Math.max(durationMs, 0);
  return {
    days: Math.floor(left / DAY),
    hours: Math.floor(left / HOUR) % 24,
    minutes: Math.floor(left / MINUTE) % 60,
    seconds: Math.floor(left / SECOND) % 60,
  };
}

export function formatTimeDifference(durationMs: number, unit: CountdownUnit) {
  'worklet';
  return String(getTimeDifference(durationMs)[unit]).padStart(2, '0');
}
