import { WEB_BASE_URL } from '@/config';

import { appScheme } from './appScheme';

const onWebSite = (link: string) =>
  link.startsWith(appScheme) ? link.replace(`${appScheme}://`, () => `${WEB_BASE_URL}/`) : link;

/** The web address that a link stands for: links of the app's scheme and relative ones belong to the web site. */
export function convertLinkToHttpLink(link: string): URL | undefined {
  try {
    return new URL(onWebSite(link), WEB_BASE_URL);
  } catch {
    return undefined;
  }
}
