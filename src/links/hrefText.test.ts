import type { Href } from 'expo-router';

import { appendParams } from './appendParams';
import { hrefToPath, hrefToTrackingString } from './hrefText';

it.each<[Href, tracked: string, path: string]>([
  ['/lists/a?b=c', '/lists/a?b=c', '/lists/a?b=c'],
  [
    { pathname: '/partners/[id]/view', params: { id: '_unknown_', subdomain: 'a/b', accessChannel: 'online' } },
    '/partners/_unknown_/view',
    '/partners/_unknown_/view?subdomain=a%2Fb&accessChannel=online',
  ],
  [
    { pathname: '/games', params: { campaignName: 'x y', title: 'T' } },
    '/games?campaignName=x%20y&title=T',
    '/games?campaignName=x%20y&title=T',
  ],
  [{ pathname: '/games', params: { campaignName: 'x', title: '' } }, '/games', '/games?campaignName=x&title='],
  [
    { pathname: '/verify', params: { action: 'reverify', returnHref: undefined } },
    '/verify',
    '/verify?action=reverify',
  ],
])('%j as a text', (href, tracked, path) => {
  expect(hrefToTrackingString(href)).toBe(tracked);
  expect(hrefToPath(href)).toBe(path);
});

it.each([
  ['/verify', '/verify?returnHref=%2Fsaved'],
  ['/verify?action=reverify', '/verify?action=reverify&returnHref=%2Fsaved'],
  ['/verify?returnHref=%2Fold&a=1', '/verify?returnHref=%2Fsaved&a=1'],
  [
    { pathname: '/verify', params: { action: 'verify' } },
    { pathname: '/verify', params: { action: 'verify', returnHref: '/saved' } },
  ],
] as const)('%j gets a return link', (href, longer) =>
  expect(appendParams(href, { returnHref: '/saved' })).toEqual(longer),
);
