const NEVER = '9999-12-31T23:59:59.999Z';

const format = new Intl.DateTimeFormat('en-GB', {
  day: 'numeric',
  month: 'short',
  year: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
  second: '2-digit',
  hourCycle: 'h23',
});

/** For staff, who read English. */
export function formatDate(date?: string | null) {
  if (!date) return 'N/A';
  if (date === NEVER) return 'Never';
  const time = Date.parse(date);
  return Number.isNaN(time) ? date : format.format(time);
}
