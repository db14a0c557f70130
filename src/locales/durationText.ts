import type { Translate } from './translate';

const durations = {
  days: 'DateTimeTerms.NDays',
  hours: 'DateTimeTerms.NHours',
  minutes: 'DateTimeTerms.NMinutes',
} as const;

/** "1 day", "3 hours" */
export const durationText = (t: Translate, unit: keyof typeof durations, count: number) =>
  // Each text names its own unit only.
  t(`${durations[unit]}.${count === 1 ? 'one' : 'other'}`, { days: count, hours: count, minutes: count });
