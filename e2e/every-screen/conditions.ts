import type { BrowserContextOptions } from 'playwright-core';

import type { App } from '../app';

export interface Condition {
  /** What the services do, as the control page takes it. */
  faults?: [match: string, answer: string, body?: object][];
  /** Members keep the answers of their first visit; else nothing is kept. */
  hasVisited?: boolean;
  isOffline?: boolean;
  tellsWhatExists?: boolean;
  /** Everybody, unless given. */
  who?: string[];
  phone?: BrowserContextOptions;
  /** Height of letters in the browser's settings. */
  letters?: number;
  /** Whether to look for what keeps people out. Once for each screen is enough. */
  seeksBarriers?: boolean;
}

const NO_PAGES = { next: null, pageNumber: 1, totalPages: 0, totalRecords: 0 };

const ONE_MEMBER = { tellsWhatExists: true, who: ['a member'] };

export const CONDITIONS = {
  'services that answer': { tellsWhatExists: true, seeksBarriers: true },
  'the narrowest phone': { ...ONE_MEMBER, phone: { viewport: { width: 320, height: 640 } } },
  'letters half as large again': { ...ONE_MEMBER, letters: 24 },
  'services that fail': { faults: [['*', '500']] },
  'services that are silent': { faults: [['*', 'never']] },
  'services that send empty answers': { faults: [['*', '200']] },
  'services that have nothing': {
    tellsWhatExists: true,
    faults: [
      ['GET content/', '404'],
      ['GET market/', '404'],
      ['GET market/GB/partners', '200', []],
      ['GET market/GB/categories/v2', '200', []],
      ['GET feeds/', '200', { entityType: 'BENEFIT', items: [], pagination: NO_PAGES }],
      ['GET www/resources/', '404'],
      ['GET cms/api/', '200', { docs: [] }],
      ['GET saved/', '200', []],
      ['GET recs/', '200', []],
    ],
  },
  'no reception after a first visit': { faults: [['*', 'cut']], hasVisited: true, isOffline: true },
} satisfies Record<string, Condition> as Record<string, Condition>;

export async function bring(app: App, { faults = [] }: Condition) {
  await app.control('DELETE /fault');
  for (const [match, answer, body] of faults) {
    await app.control(`POST /fault?match=${encodeURIComponent(match)}&answer=${answer}&times=all`, body);
  }
}
