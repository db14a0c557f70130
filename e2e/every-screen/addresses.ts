import fs from 'node:fs';
import path from 'node:path';

import { baseAddress } from '../../sandbox/server/marks';

const ROUTES = path.resolve(__dirname, '../../src/routes');
const WORLD = path.resolve(__dirname, '../../sandbox/world');

/** An address of the outside as the router writes it into one of ours. */
const inRoute = (host: string, port: string, page: string) =>
  encodeURIComponent(encodeURIComponent(baseAddress(host, port) + page));

/** Under these the sample world has something to show, where `firstInWorld` finds nothing. */
const examples = (port: string): Record<string, string> => ({
  '/games': '/games?campaignName=coffee-run&title=Coffee%20run',
  '/leaderboards/[id]': '/leaderboards/top-ten',
  '/my-quorvex/pdfview/[route]': `/my-quorvex/pdfview/${inRoute('legal', port, '/l/legal/ad-disclosure.pdf')}`,
  '/partners/[id]/view': '/partners/harbour/view',
  '/pdfview/[route]': `/pdfview/${inRoute('legal', port, '/l/legal/ad-disclosure.pdf')}`,
  '/personalised-lists/[id]': '/personalised-lists/for-you',
  '/self-hosted/[collection]/[slug]': '/self-hosted/help/about',
  '/verify': '/verify?action=verify',
  '/webview/[route]': `/webview/${inRoute('www', port, '/support')}?title=Help`,
});

/** "/lists/[id]" with the first `id` in the sample world's lists.json; undefined without such a file. */
function firstInWorld(route: string) {
  const [, area, param] = /^\/([\w-]+)\/\[(\w+)\]$/.exec(route) ?? [];
  const files = fs.readdirSync(WORLD, { recursive: true, encoding: 'utf8' });
  const file = files.find((name) => path.basename(name) === `${area}.json`);
  const name = file && new RegExp(`"${param}": "([^"]+)"`).exec(fs.readFileSync(path.join(WORLD, file), 'utf8'))?.[1];
  return name && `/${area}/${name}`;
}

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
  /** Nothing bears the name that it holds, while another address of the route has one that exists. */
  isUnknown: boolean;
}

/** Every address of the app; a route with a name in it comes with one that exists, if we know any, and with one that doesn't. */
export function readAddresses(port: string): Address[] {
  const known = examples(port);
  return readRoutes().flatMap((route) => {
    const example = known[route] ?? firstInWorld(route);
    const bare = { route, path: route.replace(/\[\w+\]/g, 'no-such-thing'), isUnknown: Boolean(example) };
    return example ? [{ route, path: example, isUnknown: false }, bare] : [bare];
  });
}
