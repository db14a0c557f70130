import { isOwnPage } from '../outside-links/ownPages';

/** What a narrow header has room for. */
const LONGEST_HOST = 24;

const hostOf = (address: string) => (URL.canParse(address) ? new URL(address).host : '');

/** The end of a host tells whose it is: the beginning can be made to look like ours. */
const shortened = (host: string) => (host.length > LONGEST_HOST ? `…${host.slice(1 - LONGEST_HOST)}` : host);

interface Titles {
  /** Of the screen that opened the web view at `uri`, and so answers for that site. */
  title?: string;
  uri: string;
  /** What the page calls itself. */
  pageTitle?: string;
}

/** The header over a page: its title when it is one of ours, else where it comes from, whatever it says of itself. */
export function webViewTitle(shownAddress: string, { title, uri, pageTitle }: Titles) {
  if (title && hostOf(shownAddress) === hostOf(uri)) return title;
  return isOwnPage(shownAddress) ? title || pageTitle : shortened(hostOf(shownAddress));
}
