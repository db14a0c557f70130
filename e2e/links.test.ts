import type { Page } from 'playwright-core';

import { type App, arrive, startApp } from './app';

let app: App;
let phone: Page;
beforeAll(async () => {
  app = await startApp();
  await app.control('POST /reset?flags=off');
  await app.control('PATCH /state', { device: { consent: true } });
  phone = await app.openPhone();
  await phone.getByTestId('explore-button').click();
  await arrive(phone, '/');
});
afterAll(() => app.close());

it('follows links while it runs', async () => {
  await app.control('POST /fire/link', { url: '{www}/GB/en-GB/lists/summer?utm_campaign=spring' });
  await arrive(phone, '/lists/summer');
  const data = { deep_link_value: '/lists/winter', link: 'https://go.example/1' };
  await app.control('POST /fire/attribution', { deepLinkStatus: 'FOUND', data });
  await arrive(phone, '/lists/winter');
  await app.control('POST /fire/link', { url: 'quorvex://' });
  await arrive(phone, '/');
});

it.each([
  ['a list', 'quorvex://lists/summer', '/lists/summer'],
  ['an offer', 'quorvex://offers/1', '/partners/_unknown_/view?offerId=1'],
  ['the account', 'quorvex://appversion', '/my-quorvex'],
  ['nowhere', 'quorvex://no%20where', '/'],
  ['a path that climbs', 'quorvex://lists/../logout', '/'],
  ['a path that hides its climbing', 'quorvex://lists/..%2F..%2Flogout', '/lists/..%2F..%2Flogout'],
  ['a screen that isn’t for links', 'quorvex://debug', '/'],
  ['signing out, dressed up as a sign-in', 'quorvex://logout?x=.auth0://', '/'],
])('starts by a link to %s', async (_, link, path) => {
  await app.control('PATCH /state', { device: { launchLink: link } });
  // As on a phone, the link waits on a route of its own.
  await phone.goto(`/+not-found?initial=true&systemPath=${encodeURIComponent(link)}`);
  await arrive(phone, path);
});

it('remembers the link that led to the install', async () => {
  const newPhone = await app.openPhone();
  await newPhone.getByTestId('explore-button').waitFor();
  await app.control('POST /fire/install', { status: 'success', data: { deep_link_value: '/lists/summer' } });
  await newPhone.getByTestId('explore-button').click();
  await arrive(newPhone, '/lists/summer');
});

it('brings back whoever opens an unknown address', async () => {
  await phone.goto('/nothing-here');
  await arrive(phone, '/');
});
