import type { Page } from 'playwright-core';

import { type App, signIn, startApp } from './app';

let app: App;
let phone: Page;
beforeAll(async () => {
  app = await startApp();
  await app.control('PATCH /state', { device: { consent: true } });
  phone = await app.openPhone('/', { permissions: ['clipboard-read', 'clipboard-write'] });
  await signIn(phone, 'ada');
});
afterAll(() => app.close());

const openCard = () => phone.getByTestId('benefit-card').filter({ has: phone.locator('[aria-expanded=true]') });
const copied = () => phone.evaluate(() => navigator.clipboard.readText());
const tick = () =>
  openCard()
    .getByTestId('copied-tick')
    .evaluate((element) => getComputedStyle(element).opacity);

it('leads from an offer on the home tab to the code in the clipboard and the shop', async () => {
  await phone.getByText('20% off all coffee').click();
  const code = await openCard().getByTestId('benefit-code').innerText();
  const shop = phone.waitForEvent('popup');
  await openCard().getByRole('button', { name: 'Copy' }).click();
  expect((await shop).url()).toMatch(/shops\.localhost:\d+\/larkfield$/);
  await phone.bringToFront();
  expect(await copied()).toBe(code);
  await (await shop).close();
});

const harbour = (offer: string) =>
  phone.goto(`/partners/harbour/view?benefitId=eeeeeeee-0000-4000-8000-0000000011${offer}`);

it('stands still at the open card from the first moment, whichever was open before', async () => {
  const top = async () => Math.round((await openCard().boundingBox())?.y ?? 0);
  const belowTheTitle = 64;
  await harbour('03');
  await openCard().waitFor();
  expect(await top()).toBe(belowTheTitle);
  for (const offer of ['Student prices on all club kit', '15% off in every shop']) {
    await phone.getByRole('button', { name: offer }).first().click();
    await openCard().getByText(offer).waitFor();
    expect(await top()).toBe(belowTheTitle);
  }
});

it.each([
  ['01', 'HARB-20', 'Copy'],
  ['02', 'No code needed', 'Activate discount'],
  ['04', 'TILLS20', 'Show Quorvex iD'],
  ['06', '[5.PERK_ACCESS_FAILURE.OUT_OF_CODES.3]', 'Try again'],
  ['07', '[5.PERK_ACCESS_FAILURE.RESTRICTED.8]', 'Discover more offers with Quorvex'],
  ['08', '[5.PERK_ACCESS_FAILURE.INELIGIBLE.4]', 'Contact support'],
  ['0a', 'OFF-1', 'Copy'],
  ['0b', '[7.OFFER_ACCESS_FAILURE.OUT_OF_CODES.3]', 'Try again'],
  ['0c', 'This offer has expired', 'See terms and conditions'],
  ['0f', 'NEW', 'Copy'],
])('offer %s shows %s', async (offer, text, button) => {
  await harbour(offer);
  await openCard().getByText(text, { exact: true }).waitFor();
  await openCard().getByRole('button', { name: button }).waitFor();
});

it.each([
  ['goes back while they rise', () => phone.keyboard.press('Escape')],
  [
    'presses beside them',
    async () => {
      await phone.getByText('Terms and conditions', { exact: true }).click({ trial: true }); // until they stand still
      await phone.mouse.click(195, 90);
    },
  ],
])('shows the full terms of an offer, also after the member’s card, until the member %s', async (_, close) => {
  const terms = phone.getByText('Terms and conditions', { exact: true });
  await harbour('04');
  await openCard().getByRole('button', { name: 'Show Quorvex iD' }).click();
  await phone.getByRole('button', { name: 'Done' }).click();
  await openCard().getByRole('button', { name: 'See terms and conditions' }).click();
  await terms.waitFor();
  await close();
  await terms.waitFor({ state: 'detached' });
  await openCard().waitFor();
});

it('leads keyboards from the way back to the code, with no stop that nobody sees', async () => {
  await harbour('01');
  await openCard().getByTestId('benefit-code').waitFor();
  const stops: (string | null)[] = [];
  while (stops.length < 5) {
    await phone.keyboard.press('Tab');
    stops.push(await phone.evaluate(() => document.activeElement?.ariaLabel || document.activeElement!.textContent));
  }
  expect(stops).toEqual([
    'Back',
    expect.stringMatching(/^Save, /),
    expect.stringContaining('25% off running shoes'),
    'Copy',
    'See terms and conditions',
  ]);
});

it('never says "copied" when the clipboard refused', async () => {
  await harbour('01');
  await app.control('PATCH /state', { device: { clipboard: 'fails' } });
  await openCard().getByRole('button', { name: 'Copy' }).click();
  await openCard().getByText('Try again now or later').waitFor();
  expect(await tick()).toBe('0');
  expect(phone.context().pages()).toEqual([phone]);
});

it('never shows an error first when a link to a brand starts the app', async () => {
  await phone.addInitScript(() => {
    const remember = () => {
      if (/something went wrong|small problem/.test(document.body?.textContent ?? ''))
        document.documentElement.title = 'an error';
    };
    new MutationObserver(remember).observe(document, { childList: true, subtree: true });
  });
  await phone.goto('/partners/osterella/view');
  await phone.getByText('20% off any two pizzas').waitFor();
  expect(await phone.evaluate(() => document.documentElement.title)).toBe('');
});
