import fs from 'node:fs';
import path from 'node:path';

import { baseAddress } from '../../sandbox/server/marks';

const ROUTES = path.resolve(__dirname, '../../src/routes');

/** An address of the outside as the router writes it into one of ours. */
const inRoute = (host: string, port: string, page: string) =>
  encodeURIComponent(encodeURIComponent(baseAddress(host, port) + page));

/** Under these the sample world has something to show. */
const examples = (port: string): Record<string, string> => ({
  '/campaigns/[name]': '/campaigns/spring',
  '/categories/[id]': '/categories/food-drink',
  '/games': '/games?campaignName=coffee-run&title=Coffee%20run',
  '/giveaways/[id]': '/giveaways/bbbbbbbb-0000-4000-8000-000000000001',
  '/leaderboards/[id]': '/leaderboards/top-ten',
  '/lists/[id]': '/lists/summer',
  '/my-quorvex/pdfview/[route]': `/my-quorvex/pdfview/${inRoute('legal', port, '/l/legal/ad-disclosure.pdf')}`,
  '/partners/[id]/view': '/partners/harbour/view',
  '/pdfview/[route]': `/pdfview/${inRoute('legal', port, '/l/legal/ad-disclosure.pdf')}`,
  '/personalised-lists/[id]': '/personalised-lists/for-you',
  '/self-hosted/[collection]/[slug]': '/self-hosted/help/about',
  '/verify': '/verify?action=verify',
  '/webview/[route]': `/webview/${inRoute('www', port, '/support')}?title=Help`,
});

/** Every route that has a screen, such as "/lists/[id]". */
function readRoutes() {
  const files = fs.readdirSync(ROUTES, { recursive: true, encoding: 'utf8' });
  return files
    .map((file) => `/${file.split(path.sep).join('/')}`)
    .filter((file) => /\/[^_+/][^/]*\.tsx$/.test(file))
    .map((file) => file.replace(/\.tsx$/, '').replace(/\/\([^)]*\)/g, ''))
    .map((route) => route.replace(/\/index$/, '') || '/')
    .sort();
}

export interface Address {
  route: string;
  path: string;
  /** Nothing bears the name that it holds. */
  isUnknown: boolean;
}

/** Every address of the app; a route with a name in it comes with one that exists and with one that doesn't. */
export function readAddresses(port: string): Address[] {
  const known = examples(port);
  return readRoutes().flatMap((route) => {
    const example = known[route];
    const hasName = route.includes('[');
    if (hasName && !example) throw new Error(`Which ${route} does the sample world have? Say so in ${__filename}.`);
    const bare = { route, path: route.replace(/\[\w+\]/g, 'no-such-thing'), isUnknown: hasName || Boolean(example) };
    return example ? [{ route, path: example, isUnknown: false }, bare] : [bare];
  });
}
