import type { BrowserContextOptions, Page } from 'playwright-core';

import { type App, signIn } from '../app';

export const PEOPLE: Record<string, (phone: Page) => Promise<void>> = {
  'a visitor': (phone) => phone.getByTestId('explore-button').click(),
  'a member': (phone) => signIn(phone, 'ada'),
  'a member whose status has ended': (phone) => signIn(phone, 'eve'),
};

export type Session = NonNullable<BrowserContextOptions['storageState']>;

/** What a phone holds after somebody's first look at the home tab. */
export async function visitOnce(app: App, person: string): Promise<Session> {
  const phone = await app.openPhone();
  await PEOPLE[person]!(phone);
  await phone.locator('[data-testid^=home-section-] [role=button]').first().waitFor();
  await phone.waitForFunction(() =>
    localStorage.getItem('query-cache/REACT_QUERY_OFFLINE_CACHE')?.includes('"benefit"'),
  );
  const session = await phone.context().storageState();
  await phone.context().close();
  return session;
}
