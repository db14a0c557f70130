/** Only what tells where members come from is for reports: all else may be a secret, such as that of a new password. */
const isForReports = (parameter: string) => /^utm_[^=]+=/i.test(parameter);

/** Of an address that stands coded in the path of another, as in links that count who follows them. */
const CODED_QUERY = /%(?:25)*(?:3F|23).*/i;

/** An address up to its query. */
export function withoutQuery(address: string) {
  const [path = '', query = ''] = address.split(/[?#]/);
  const place = path.replace(CODED_QUERY, '');
  const kept = query.split('&').filter(isForReports);
  return kept.length > 0 ? `${place}?${kept.join('&')}` : place;
}

const START = String.raw`(?:https?:|[a-z][a-z\d+.-]{0,30}:[\\/])`;
/** The route of the web view holds the address of its page, which the router tells decoded. */
const IS_ADDRESS = new RegExp(`^(?:/webview/)?${START}`, 'i');
const ADDRESS = new RegExp(String.raw`${START}[^\s'"<>]*`, 'gi');
/** One that is a parameter of a route or of another address. */
const CODED_ADDRESS = /[a-z][a-z\d+.-]{0,30}%(?:25)*3A[^\s'"<>?&#]*/gi;

function cutCoded(coded: string) {
  try {
    const address = decodeURIComponent(coded);
    const cut = withoutQueries(address);
    return cut === address ? coded : encodeURIComponent(cut);
  } catch {
    return coded.replace(CODED_QUERY, '');
  }
}

/** A text for a report: each address in it ends before its query. Routes keep theirs. */
export function withoutQueries(text: string): string {
  if (IS_ADDRESS.test(text)) return withoutQuery(text);
  return text.replace(CODED_ADDRESS, cutCoded).replace(ADDRESS, withoutQuery);
}

const isPlain = (value: object) =>
  Array.isArray(value) || [Object.prototype, null].includes(Object.getPrototypeOf(value));

/** `done` holds the copies made so far: what is logged may go in circles. */
function copyOf(report: unknown, done: Map<object, object>): unknown {
  if (typeof report === 'string') return withoutQueries(report);
  if (report instanceof Error) return withoutQueries(report.message);
  if (typeof report !== 'object' || !report || !isPlain(report)) return report;
  const known = done.get(report);
  if (known) return known;
  const copy = (Array.isArray(report) ? [] : {}) as Record<string, unknown>;
  done.set(report, copy);
  for (const [name, value] of Object.entries(report)) copy[name] = copyOf(value, done);
  return copy;
}

/** The same for all texts in a report. Of a failure only its message stays: some carry the request, with its tokens. */
export const reportable = <Report>(report: Report) => copyOf(report, new Map()) as Report;
