import type { Locator, Page } from 'playwright-core';

import { appForEachTest, arrive } from './app';

const app = appForEachTest({ consent: true, push: 'granted' });

const LATE = 'delay=300';

/** The newest one that fits a request decides on its answer. */
const disturb = (match: string, how: string, answer?: object) =>
  app.control(`POST /fault?match=${encodeURIComponent(match)}&${how}`, answer);

const placeOf = async (element: Locator) => Math.round((await element.boundingBox())?.y ?? NaN);

/** The next start of the app finds what the phone remembers, and that all of it has ended. */
const letTimePass = (phone: Page) =>
  phone.addInitScript(() => {
    const answers = 'query-cache/REACT_QUERY_OFFLINE_CACHE';
    const then = localStorage.getItem(answers) ?? '';
    localStorage.setItem(answers, then.replace(/(?<="endDate":")\d+/g, '2020'));
  });

it('a slow and broken line takes nothing from a newcomer, from the first offer to the prize', async () => {
  await disturb('*', `${LATE}&times=all`);
  // The editors' layout of the home tab comes while the member is at an offer.
  let sendLayout = () => {};
  const isLayoutSent = new Promise<void>((resolve) => (sendLayout = resolve));
  const phone = await app.openPhone('/', {}, (context) =>
    context.route(/app-homescreens/, (route) => isLayoutSent.then(() => route.continue())),
  );
  await phone.getByTestId('explore-button').click();

  const offerAtHome = phone.getByText('20% off all coffee').first();
  await offerAtHome.scrollIntoViewIfNeeded();
  const placeAtHome = await placeOf(offerAtHome);
  await offerAtHome.click();
  sendLayout();

  const card = phone.getByTestId('benefit-card').filter({ has: phone.locator('[aria-expanded=true]') });
  const signInPage = phone.waitForEvent('popup');
  await card.getByTestId('auth-primary-button').click();
  const placeOfCard = await placeOf(card);
  await (await signInPage).getByTestId('sign-in-kit').click();
  const prove = phone.frameLocator('[data-testid=web-view]').getByRole('button', { name: 'I’m verified' });
  await prove.waitFor();
  await disturb('account/account/member', 'answer=cut');
  await disturb('POST perks/', 'answer=503');
  await prove.click();
  await phone.waitForURL(/partners/);
  const nextStep = card.getByTestId(/-primary-button$/).first();
  await nextStep.waitFor();
  expect(await nextStep.innerText()).toBe('Try again');
  await nextStep.click();
  await card.getByTestId('benefit-code').waitFor();

  // Two taps each: of one heart the first request takes longest, of the other the second is refused.
  for (const [offer, match, how, says] of [
    [0, 'POST saved/perks', 'delay=2000', /^Save, /],
    [1, 'DELETE saved/perks', 'answer=500', /^Remove from saved, /],
  ] as const) {
    await disturb(match, how);
    const list = phone.waitForResponse(/saved-items/);
    const heart = phone.getByTestId('benefit-card').nth(offer).getByTestId('save-button');
    await heart.click();
    await heart.click();
    await list;
    await heart.and(phone.getByLabel(says)).waitFor();
  }
  const { saved } = (await app.control('GET /state')).members.kit;
  expect(saved.map(({ type }: { type: string }) => type).sort()).toEqual(['BRAND', 'PERK']);
  expect(await placeOf(card)).toBe(placeOfCard);

  await app.control('PATCH /state', { flags: { OnboardingFlow: false } }); // would greet them at home now
  await phone.goBack();
  await arrive(phone, '/');
  expect(await placeOf(offerAtHome)).toBe(placeAtHome);
  await phone.getByRole('tab', { name: 'Home' }).click();
  await phone.getByText('Win a year of coffee').click();
  await disturb('POST content/competitions', 'answer=500&delay=1000'); // two presses within a second count as one
  const enter = phone.getByRole('button', { name: 'Enter now', exact: true });
  await enter.click();
  await phone.getByText('There’s a small problem', { exact: true }).waitFor();
  await enter.click();
  await phone.getByRole('heading', { name: "You're in!" }).waitFor();

  await letTimePass(phone);
  await disturb('entries/', `answer=200&${LATE}&times=all`, { status: 'Successful' });
  await disturb('entries/', 'answer=cut&times=2');
  await phone.reload();
  const title = phone.getByRole('heading').first();
  await title.waitFor();
  expect(await title.innerText()).toBe('You won!');
  await phone.getByRole('button', { name: 'Close' }).click();

  await phone.getByRole('tab', { name: 'My iD' }).click();
  await disturb('*', 'answer=cut&times=all');
  await phone.getByRole('button', { name: 'Log out' }).click();
  await phone.getByText('Unlock Quorvex').waitFor();
}, 180_000);
