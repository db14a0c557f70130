import { i18n } from '@/locales';

/** With the day first or last, as the language on screen has it. What can't be read stays as it is. */
export function formatLocaleDate(date = '') {
  const time = Date.parse(date);
  if (Number.isNaN(time)) return date;
  return new Intl.DateTimeFormat(i18n.language, {
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
    hourCycle: 'h23',
  })
    .format(time)
    .replace(',', '');
}
