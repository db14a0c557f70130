import { readdirSync } from 'node:fs';
import path from 'node:path';

const ROUTES = path.join(__dirname, '../../src/routes');

/** For each address with identifiers: those of something that exists in the sample world. */
const EXISTING: Record<string, string[]> = {
  'campaigns/[name]': ['spring'],
  'categories/[id]': ['food-drink'],
  'giveaways/[id]': ['bbbbbbbb-0000-4000-8000-000000000001'],
  'leaderboards/[id]': ['top-ten'],
  'lists/[id]': ['summer'],
  'my-quorvex/pdfview/[route]': ['{legal}/l/legal/ad-disclosure.pdf'],
  'partners/[id]/view': ['harbour'],
  'pdfview/[route]': ['{legal}/l/legal/ad-disclosure.pdf'],
  'personalised-lists/[id]': ['for-you'],
  'self-hosted/[collection]/[slug]': ['help', 'about'],
  'webview/[route]': ['{www}/support'],
};

/** The route tree without its groups and layouts: "partners/[id]/view". */
function routes() {
  return readdirSync(ROUTES, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.tsx') && !/^[_+]/.test(path.basename(file)))
    .map((file) =>
      file
        .replace(/\.tsx$/, '')
        .split(path.sep)
        .filter((part) => !part.startsWith('(') && part !== 'index')
        .join('/'),
    )
    .sort();
}

function withNames(route: string, names: string[]) {
  const left = [...names];
  return `/${route.replace(/\[\w+\]/g, () => encodeURIComponent(left.shift() ?? 'no-such-thing'))}`;
}

/**
 * Every address of the app; where it names something, once with something that exists and once with something that
 * doesn't. `fill` replaces the marks of hosts.
 */
export function everyAddress(fill: (text: string) => string) {
  return routes().flatMap((route) => {
    if (!route.includes('[')) return [`/${route}`];
    const existing = EXISTING[route];
    if (!existing) throw new Error(`"${route}" is new: name something that exists in ${__filename}`);
    return [withNames(route, existing.map(fill)), withNames(route, [])];
  });
}
