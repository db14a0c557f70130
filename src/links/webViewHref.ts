import type { Href } from 'expo-router';

import type { PageParams } from './pages';
import { toRouteParam } from './routeParam';

const WEB_VIEW = '/webview/[route]';

/** The in-app web view on a page; `params` are those of its screen, such as `title`. */
export const webViewHref = (address: string, params: Omit<PageParams<typeof WEB_VIEW>, 'route'> = {}): Href => ({
  pathname: WEB_VIEW,
  params: { route: toRouteParam(address), ...params },
});

export const isWebViewHref = (href: Href) =>
  typeof href === 'string' ? href.startsWith('/webview/') : href.pathname === WEB_VIEW;
