import type { Href } from 'expo-router';

import { isWebViewHref } from './webViewHref';

type Route = { pathname: string; params?: Record<string, unknown> };

const form = (params: object, names: string[]) => {
  const values = Object.entries(params).filter(([name, value]) => names.includes(name) && value != null);
  return values.length > 0 ? `?${new URLSearchParams(values)}` : '';
};

/** A route as one text for analytics. It names the place and leaves most parameters out. */
export function hrefToTrackingString(href: Href): string {
  if (typeof href === 'string') return href;
  const { pathname, params = {} }: Route = href;
  if (params.id) return pathname.replace('[id]', () => String(params.id));
  if (params.route) {
    const path = pathname.replace('[route]', () => String(params.route));
    return isWebViewHref(href) ? path + form(params, ['title', 'color']) : path;
  }
  if (pathname === '/games' && params.campaignName && params.title) {
    return hrefToPath({ pathname, params: { campaignName: params.campaignName, title: params.title } });
  }
  return pathname;
}

/** A route as one path that leads to the same screen with all its parameters, as a return link needs it. */
export function hrefToPath(href: string | Route): string {
  if (typeof href === 'string') return href;
  const query: string[] = [];
  let path = href.pathname;
  for (const [name, value] of Object.entries(href.params ?? {})) {
    if (value == null) continue;
    const text = encodeURIComponent(String(value));
    if (path.includes(`[${name}]`)) path = path.replace(`[${name}]`, () => text);
    else query.push(`${name}=${text}`);
  }
  return query.length > 0 ? `${path}?${query.join('&')}` : path;
}
