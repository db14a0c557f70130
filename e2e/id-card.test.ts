import type { Page } from 'playwright-core';

import { appForEachTest, arrive, forgetAnswers, signIn } from './app';

const app = appForEachTest({ consent: true, push: 'denied' }, { flags: 'off' });

async function openCard(width = 390) {
  await app.control('PATCH /state', { flags: { 'id-card-flip': true } });
  const phone = await app.openPhone('/', { viewport: { width, height: 844 } });
  await signIn(phone, 'ada');
  await arrive(phone, '/');
  await phone.getByRole('tab', { name: 'My iD' }).click();
  await phone.locator('canvas').waitFor();
  return phone;
}

const turn = (phone: Page) => phone.getByTestId('id-card').click({ position: { x: 80, y: 400 } });

it('a tap turns the card to its code, which can be asked for again and copied', async () => {
  const phone = await openCard();
  await app.control('POST /fault?match=exchange-code&answer=500&times=4'); // one try and three repeats
  await turn(phone);
  const retry = phone.getByRole('button', { name: 'Try again' });
  await retry.waitFor();
  const answer = phone.waitForResponse((response) => /exchange-code/.test(response.url()) && response.ok());
  await retry.click();
  const { valueToDisplay } = await (await answer).json();
  const copy = phone.waitForRequest((request) => Boolean(request.postData()?.includes('clipboard')));
  await phone.getByRole('button', { name: 'Copy code' }).click();
  expect((await copy).postDataJSON()).toMatchObject({ args: { text: valueToDisplay } });
  await turn(phone);
  await retry.waitFor({ state: 'detached' });
});

it.each([320, 390, 800])('a button within a screen %i wide turns the card, too', async (width) => {
  const phone = await openCard(width);
  const button = phone.getByRole('button', { name: 'Flip your ID card' });
  const { x = -1 } = (await button.boundingBox()) ?? {};
  expect(x).toBeGreaterThanOrEqual(0);
  expect(x).toBeLessThan(width);
  await button.click();
  await phone.getByRole('img', { name: /^Your Quorvex iD code: \w/ }).waitFor();
});

it('by keyboard, the menu for a photo opens and closes over the card', async () => {
  const phone = await openCard();
  await phone.goto('/id-card-modal');
  const photo = phone.getByRole('button', { name: 'Add photo' });
  await photo.press('Enter');
  const cancel = phone.getByRole('button', { name: 'Cancel' });
  await cancel.click({ trial: true }); // the menu takes no key before it stands still
  await phone.keyboard.press('Escape');
  await cancel.waitFor({ state: 'detached' });
  expect(await photo.evaluate((button) => button === document.activeElement)).toBe(true);
  await phone.keyboard.press('Escape');
  await arrive(phone, '/');
});

it('a tap on the empty photo lets the member pick one, which is there at the next start', async () => {
  await app.control('PATCH /state', { device: { camera: 'denied' } });
  const phone = await openCard();
  const upload = phone.waitForResponse((answer) => /id\/photo/.test(answer.url()) && answer.ok());
  await phone.getByRole('button', { name: 'Add photo' }).click();
  const choice = phone.getByText('Choose from gallery');
  await choice.click({ trial: true }); // the menu takes no touch before it stands still
  const chooser = phone.waitForEvent('filechooser');
  await choice.click();
  await (await chooser).setFiles('assets/icon.png');
  await upload;
  await forgetAnswers(phone);
  await phone.reload();
  await phone.getByRole('button', { name: 'Edit your Quorvex iD photo' }).waitFor();
});
