import { calculateTimespanUnits, calculateUTCTimespanFromNow } from '@/data';
import { useNow } from '@/design-system';
import { durationText, useTranslation } from '@/locales';

/** Up to here the time left is told in hours. */
const MOST_HOURS = 48;

/** Gives a function that words how soon something ends: "3 hours", and nothing once it's over. */
export function useExpiresOnText() {
  const { t } = useTranslation();
  const now = useNow();

  function calculateExpiresOnText(endDate: Date | string) {
    const span = calculateUTCTimespanFromNow(endDate, now);
    if (span <= 0) return undefined;
    const { days, hours, minutes } = calculateTimespanUnits(span);
    if (hours > MOST_HOURS) return durationText(t, 'days', days);
    if (hours > 0) return durationText(t, 'hours', hours);
    return durationText(t, 'minutes', Math.max(minutes, 1));
  }

  return { calculateExpiresOnText };
}
