/** Services inside our domain share its cookies and tokens; outsiders don't. */
const SERVICES = [
  'app',
  'www',
  'account',
  'content',
  'market',
  'feeds',
  'cms',
  'perks',
  'saved',
  'recs',
  'search',
  'lookup',
  'id',
  'login',
  'images',
  'legal',
  'waf',
  'control',
];
const OUTSIDERS = ['games', 'wallet', 'store', 'ads', 'shops', 'elsewhere'];

const HOST_MARK = new RegExp(`\\{(${[...SERVICES, ...OUTSIDERS].join('|')})\\}`, 'g');
const TIME_MARK = /@now(?:([+-])((?:\d+[dhms])+))?\b/g;
const UNIT_MS: Record<string, number> = { d: 86_400_000, h: 3_600_000, m: 60_000, s: 1000 };

const lengthMs = (text: string) =>
  [...text.matchAll(/(\d+)([dhms])/g)].reduce((sum, [, count, unit]) => sum + Number(count) * UNIT_MS[unit!]!, 0);

export function baseAddress(host: string, port: string, machine = 'localhost') {
  const domain = OUTSIDERS.includes(host) ? machine : `quorvex.${machine}`;
  return `http://${host}.${domain}${port && `:${port}`}`;
}

/** Sample data names times, hosts and our domain by marks: "@now+5d3h", "{images}", "{domain}". Other braces stay. */
export function fillMarks(text: string, port: string, machine = 'localhost', now = Date.now()) {
  return text
    .replaceAll('{domain}', `quorvex.${machine}`)
    .replace(HOST_MARK, (_, host) => baseAddress(host, port, machine))
    .replace(TIME_MARK, (_, sign, length) =>
      new Date(now + (length ? Number(`${sign}1`) * lengthMs(length) : 0)).toISOString(),
    );
}
