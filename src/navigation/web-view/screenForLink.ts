import type { Href } from 'expo-router';

import { calculateHref, isWebViewHref } from '@/links';

/** The app's own screen for a link in a page at `uri`; nothing when the link is for the web view. */
export function screenForLink(link: string, uri: string): Href | undefined {
  const route = calculateHref(link.startsWith('/') ? new URL(link, uri).href : link);
  return route && !isWebViewHref(route) ? route : undefined;
}
