import type { Href } from 'expo-router';

import { WEB_BASE_URL, WEB_DOMAIN } from '@/config';

import { convertLinkToHttpLink } from './convertLinkToHttpLink';
import { isPathStep } from './isPathStep';
import type { PageParams } from './pages';
import { UNKNOWN_PARTNER } from './partnerHref';
import { webViewHref } from './webViewHref';

/** Hosts whose pages have a twin in the app: web site, landing pages, local development. */
const OWN_HOSTS = [new URL(WEB_BASE_URL).hostname, `get.${WEB_DOMAIN}`, `dev.${WEB_DOMAIN}`];

const REGION_AND_CULTURE = /^\/[A-Z]{2}\/[a-z]{2}-[A-Z]{2}/;

/** The partner screen finds out itself which partner gives the benefit. */
const benefit = (params: Omit<PageParams<'/partners/[id]/view'>, 'id'>): Href => ({
  pathname: '/partners/[id]/view',
  params: { id: UNKNOWN_PARTNER, ...params },
});

function game({ searchParams }: URL): Href | undefined {
  const campaignName = searchParams.get('campaignName') ?? '';
  if (!isPathStep(campaignName)) return undefined;
  return { pathname: '/games', params: { campaignName, title: searchParams.get('title') ?? '' } };
}

type Rule = [pattern: RegExp, route: (found: string[], address: URL) => Href | undefined];

/**
 * The first that fits counts. Paths stay encoded as in the link, so "%2F" never becomes a further step. What names a
 * thing is one step that isn't empty; what a web page adds behind it is for people.
 */
const RULES: Rule[] = [
  [/^\/(?:home)?$/, () => '/'],
  [/^\/status-selection$/, () => '/status-selection'],
  [/^\/appversion$/, () => '/my-quorvex?action=version'],
  [/^\/apple-pay$/, () => '/apple-pay'],
  [/^\/lists?\/([^/]+)/, ([id]) => `/lists/${id}`],
  [/^\/partners\/([^/]+)\/view/, ([id]) => `/partners/${id}/view`],
  [
    /^\/partners\/(.+)\/access\/(instore|in-store|online)/,
    ([subdomain = '', accessChannel = '']) => benefit({ subdomain, accessChannel }),
  ],
  [/^\/offers\/([^/]+)/, ([offerId = '']) => benefit({ offerId })],
  [
    /^\/perks\/(?:access|view)\/(.+)\/(online|in-store)/,
    ([subdomain = '', accessChannel = '']) => benefit({ subdomain, accessChannel }),
  ],
  [/^\/perks\/([\w-]+)(?:\/view)?$/, ([perkId = '']) => benefit({ perkId })],
  [/^\/categories\/(?:[^/_]*_)?([^/_]+)$/, ([id]) => `/categories/${id}`],
  [/^\/(?:competitions|giveaways)\/([^/]+)/, ([id]) => `/giveaways/${id}`],
  [/^\/campaigns\/([^/]+)/, ([name]) => `/campaigns/${name}`],
  [/^\/games$/, (_, address) => game(address)],
];

function screenOf(address: URL): Href | undefined {
  if (!OWN_HOSTS.includes(address.hostname)) return undefined;
  const path = address.pathname.replace(REGION_AND_CULTURE, '').replace(/(.)\/$/, '$1');
  for (const [pattern, route] of RULES) {
    const found = pattern.exec(path);
    if (found) return route(found.slice(1), address);
  }
  return undefined;
}

/**
 * The place in the app that a link stands for: the screen that shows the same as our web page, else the in-app
 * web view. Only the web view takes a title and a colour. Nothing for other schemes and for an absent link.
 */
export function calculateHref(link: string | null | undefined, title?: string | null, color?: string | null) {
  const address = link ? convertLinkToHttpLink(link) : undefined;
  if (!link || !address) return undefined;
  const screen = screenOf(address);
  if (screen || !/^https?:/.test(link)) return screen;
  return webViewHref(link, { title: title ?? undefined, color: color ?? undefined });
}
