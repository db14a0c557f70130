import type { Translate } from './useTranslation';

const durations = {
  days: 'DateTimeTerms.NDays',
  hours: 'DateTimeTerms.NHours',
  minutes: 'DateTimeTerms.NMinutes',
} as const;

/** "1 day", "3 hours" */
export const durationText = (t: Translate, unit: keyof typeof durations, count: number) =>
  t(`${durations[unit]}.${count === 1 ? 'one' : 'other'}`, { [unit]: count });
