import type { Page } from 'playwright-core';

import { appForEachTest, arrive, signIn } from './app';

const app = appForEachTest({ consent: true, push: 'denied' }, { flags: 'off' });

const proveInApp = (phone: Page) =>
  phone.frameLocator('[data-testid=web-view]').getByRole('button', { name: 'I’m verified' }).click();

async function proveInBrowser(phone: Page) {
  const verification = await phone.waitForEvent('popup');
  await verification.getByRole('button', { name: 'I’m verified' }).click();
}

const openOffer = (phone: Page) => phone.getByText('20% off all coffee').click();
const openCard = (phone: Page) =>
  phone.getByTestId('benefit-card').filter({ has: phone.locator('[aria-expanded=true]') });

it('newcomers register, prove their status and are home, with no finished step behind them', async () => {
  const phone = await app.openPhone();
  await signIn(phone, 'kit');
  await proveInApp(phone);
  await arrive(phone, '/');
  await openOffer(phone);
  await openCard(phone).getByTestId('benefit-code').waitFor();
  await phone.goBack();
  await arrive(phone, '/');
  await phone.goBack();
  expect(phone.url()).not.toMatch(/landing|login|verify/);
});

it('on a slow line, nobody is told to prove what they have just proved', async () => {
  await app.control('POST /fault?match=account/account/member&delay=1500&times=all');
  const phone = await app.openPhone();
  await phone.getByTestId('explore-button').click();
  await openOffer(phone);
  const signInPage = phone.waitForEvent('popup');
  await openCard(phone).getByTestId('auth-primary-button').click();
  await (await signInPage).getByTestId('sign-in-ben').click();
  await openCard(phone).getByTestId('verify-primary-button').click();
  await proveInApp(phone);
  await phone.waitForURL(/partners/);
  const answer = openCard(phone).getByTestId(/^(verify-primary-button|benefit-code)$/);
  await answer.waitFor();
  expect(await answer.getAttribute('data-testid')).toBe('benefit-code');
});

it.each([
  ['never proved it', 'ben', 'verify', {}, proveInApp],
  ['proved it last year', 'eve', 'reverify', {}, proveInApp],
  ['does it in the browser', 'ben', 'verify', { 'new-idf-verify-flow': true }, proveInBrowser],
])('whoever %s gets from an offer to the proof and back to its code', async (_, member, action, flags, prove) => {
  await app.control('PATCH /state', { flags });
  const phone = await app.openPhone();
  await phone.getByTestId('explore-button').click();
  await openOffer(phone);
  const signInPage = phone.waitForEvent('popup');
  await openCard(phone).getByTestId('auth-primary-button').click();
  await (await signInPage).getByTestId(`sign-in-${member}`).click();
  const proving = prove(phone);
  await openCard(phone).getByTestId('verify-primary-button').click();
  await arrive(phone, `/verify?action=${action}`);
  await proving;
  await openCard(phone).getByTestId('benefit-code').waitFor();
});
