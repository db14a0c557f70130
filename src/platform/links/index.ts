import { onHappening, standInState } from '@/platform/stand-in';

import type { IncomingLinks } from './types';

const urlOf = (body: unknown) => (body as { url?: string } | null)?.url;

/** A page's own address doesn't count as a link that started the app: the control page sets and sends links. */
export const incomingLinks: IncomingLinks = {
  initial: async () => (await standInState()).device.launchLink,
  onLink: (listener) =>
    onHappening('link', (body) => {
      const url = urlOf(body);
      if (url) listener(url);
    }),
};
