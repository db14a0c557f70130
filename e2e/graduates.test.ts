import type { Page } from 'playwright-core';

import { appForEachTest, arrive, setLetterSize, signIn } from './app';

const app = appForEachTest({ consent: true, push: 'denied' }, { flags: 'off' });

/** A start as on a phone, where the link waits on a route of its own. */
async function startBy(phone: Page, link: string) {
  await app.control('PATCH /state', { device: { launchLink: link } });
  await phone.goto(`/+not-found?initial=true&systemPath=${encodeURIComponent(link)}`);
}

/** Signed in, and not asked anything yet. */
async function openAs(member: string) {
  const phone = await app.openPhone();
  await signIn(phone, member);
  await arrive(phone, '/');
  await phone.goto('about:blank'); // or this start would ask, and the next one wouldn't any more
  await app.control('PATCH /state', { flags: { graduates: true, 'reverification-modals': true } });
  return phone;
}

it.each([
  ['a new graduate', 'gia', ['Thanks']],
  ['one who reads what that brings', 'gia', ['Explore Nexalume', 'Back']],
  ['whose status ends soon', 'fay', ['Close']],
  ['who can’t become one', 'max', ['Keep saving after you graduate', 'Close']],
])('asks %s once, on the way to where a link leads', async (_, member, answers) => {
  const phone = await openAs(member);
  await startBy(phone, 'quorvex://lists/summer');
  for (const name of answers) await phone.getByRole('button', { name, exact: true }).click();
  await arrive(phone, '/lists/summer');

  const visited: string[] = [];
  phone.on('framenavigated', (frame) => visited.push(frame.url()));
  await startBy(phone, 'quorvex://partners/harbour/view');
  await phone.getByTestId('benefit-card').first().waitFor();
  await startBy(phone, '{www}/account/reset-password');
  await phone.getByTestId('web-view').waitFor();
  await phone.getByRole('button', { name: 'Back' }).click();
  await phone.getByRole('tab', { name: 'Search' }).click();
  await phone.waitForURL('**/search');
  expect(visited.filter((address) => address.includes('graduate-flow'))).toEqual([]);
});

it('a web page that a link opens over the question can be used, and leads back to it', async () => {
  const phone = await openAs('fay');
  await phone.goto('/');
  const answer = phone.getByRole('button', { name: 'Close', exact: true });
  await answer.waitFor();
  await app.control('POST /fire/link', { url: '{www}/account/reset-password' });
  await phone.getByTestId('web-view').waitFor();
  await phone.getByRole('button', { name: 'Back' }).click();
  await answer.click();
  await arrive(phone, '/');
});

it('a game that turns the member away leaves the question above it open', async () => {
  const phone = await openAs('max');
  await startBy(phone, 'quorvex://games?campaignName=coffee-run');
  await phone.getByRole('button', { name: 'Keep saving after you graduate' }).click();
  await phone.getByRole('button', { name: 'Close' }).click();
  await phone.getByText('Get back in the game!').waitFor();
  await arrive(phone, '/');
});

it.each([16, 32])('shows both ways to change the status on the smallest phone, in letters of %d', async (size) => {
  const phone = await app.openPhone('/', { viewport: { width: 320, height: 640 } });
  await phone.getByTestId('explore-button').click();
  await setLetterSize(phone, size);
  await phone.goto('/status-selection');
  const lowest = await phone.getByRole('button', { name: 'Stay as a graduate' }).boundingBox();
  expect(lowest!.y + lowest!.height).toBeLessThanOrEqual(640);
});
