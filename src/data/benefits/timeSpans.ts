const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** The instant in milliseconds, cut to whole seconds. */
export const toUTC = (date: Date) => Math.floor(date.getTime() / SECOND) * SECOND;

/** Milliseconds from now to a date, negative when it has passed. Both count in whole seconds. */
export function calculateUTCTimespanFromNow(date: Date | string | number, now = Date.now()) {
  const time = toUTC(new Date(date));
  if (Number.isNaN(time)) throw new Error('Invalid date input');
  return time - toUTC(new Date(now));
}

/** The whole span in each unit, not what remains after the larger ones: 90 minutes are 1 hour and 90 minutes. */
export function calculateTimespanUnits(span: number) {
  const inUnits = (unit: number) => Math.floor(Math.max(span, 0) / unit);
  return { days: inUnits(DAY), hours: inUnits(HOUR), minutes: inUnits(MINUTE), seconds: inUnits(SECOND) };
}

export const calculateUTCTimespanUnitsFromNow = (date: Date | string | number, now?: number) =>
  calculateTimespanUnits(calculateUTCTimespanFromNow(date, now));
