import { WEB_BASE_URL } from '@/config';

import { calculateHref } from './calculateHref';
import { hrefToTrackingString } from './hrefText';

const page = (path: string) => `${WEB_BASE_URL}/GB/en-GB${path}`;
const benefit = (params: object) => ({ pathname: '/partners/[id]/view', params: { id: '_unknown_', ...params } });
const webView = (link: string) => ({ pathname: '/webview/[route]', params: { route: encodeURIComponent(link) } });

it.each([
  ['quorvex://', '/'],
  ['quorvex://partners/abc/view', '/partners/abc/view'],
  ['quorvex:///partners/abc/view', undefined],
  ['/lists/abc', '/lists/abc'],
  ['list/abc/def', '/lists/abc'],
  [page('/'), '/'],
  [page('/home'), '/'],
  [page('/appversion'), '/my-quorvex?action=version'],
  [page('/status-selection?x=1'), '/status-selection'],
  [page('/partners/abc/view/extra'), '/partners/abc/view'],
  [page('/partners/abc/access/instore'), benefit({ subdomain: 'abc', accessChannel: 'instore' })],
  [page('/offers/123'), benefit({ offerId: '123' })],
  [page('/perks/access/abc/online/now'), benefit({ subdomain: 'abc', accessChannel: 'online' })],
  [page('/perks/abc-1'), benefit({ perkId: 'abc-1' })],
  [page('/perks/abc-1/view'), benefit({ perkId: 'abc-1' })],
  [page('/categories/food'), '/categories/food'],
  [page('/categories/food/'), '/categories/food'],
  [page('/categories/food_pizza'), '/categories/pizza'],
  [page('/competitions/7'), '/giveaways/7'],
  [page('/campaigns/spring?utm_source=x'), '/campaigns/spring'],
  [page('/giveaways/7/win-a-phone'), '/giveaways/7'],
  [page('/offers/123/'), benefit({ offerId: '123' })],
  [
    page('/games?title=Coffee+run&campaignName=a%26b'),
    { pathname: '/games', params: { campaignName: 'a&b', title: 'Coffee run' } },
  ],
  ['http://get.quorvex.localhost/offers/123', benefit({ offerId: '123' })],
])('%s opens the screen that shows the same', (link, href) => expect(calculateHref(link)).toEqual(href));

it.each([
  page(''),
  page('/perks/abc/def'),
  page('/perks/view/abc/instore'),
  page('/categories/a_b_c'),
  page('/offers/'),
  page('/account/landing'), // where members prove their status
  page('/lists//x'),
  page('/categories/food_'),
  page('/campaigns//'),
  page('/games'),
  page('/games?campaignName=%2e.&title=x'),
  page('/games?campaignName=..%2F'),
  page('/games?campaignName=..%5C'),
  page('/gb/en-gb/offers/1'),
  'http://shop.quorvex.localhost/GB/en-GB/offers/123',
  'https://example.org/?next=https%3A%2F%2Fa.example%2F%3Fb%3D50%2525%26c',
  'https://www.quorvex.localhost@example.org/offers/1',
  page('/partners/abc/../../debug'),
  page('/partners/%2e%2e/logout'),
])('%s opens in the web view', (link) => expect(calculateHref(link)).toEqual(webView(link)));

it.each([
  '',
  null,
  undefined,
  'mailto:a@example.org',
  'HTTPS://example.org/',
  '//example.org/offers/1',
  'debug',
  '/logout',
  'quorvex://debug',
  'quorvex://lists/../logout',
  'quorvex://lists//x',
  'quorvex://games?title=x',
  'quorvex://games?campaignName=.',
  'quorvex://partners/a/b/view',
  'javascript:alert(1)',
  'http://',
])('%s leads nowhere', (link) => expect(calculateHref(link)).toBeUndefined());

it('keeps encoded steps of a hostile path inside one value', () => {
  expect(calculateHref(page('/lists/..%2F..%2Flogout'))).toBe('/lists/..%2F..%2Flogout');
  expect(calculateHref(page('/offers/..%2F..%3Fa'))).toEqual(benefit({ offerId: '..%2F..%3Fa' }));
});

it('gives a title and a colour to the web view only', () => {
  const trackedAs = (link: string, ...look: (string | undefined)[]) => {
    const href = calculateHref(link, ...look);
    return href && hrefToTrackingString(href);
  };
  const tracked = '/webview/https%3A%2F%2Fexample.org%2Fx';
  expect(trackedAs('https://example.org/x', 'Hi there', '#fff')).toBe(`${tracked}?title=Hi+there&color=%23fff`);
  expect(trackedAs('https://example.org/x', '')).toBe(`${tracked}?title=`);
  expect(trackedAs(page('/lists/abc'), 'Hi there', '#fff')).toBe('/lists/abc');
});
