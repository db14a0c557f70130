import type { Page } from 'playwright-core';

import { appForEachTest, arrive, signIn } from './app';

const app = appForEachTest({ consent: true, push: 'denied' }, { flags: 'off' });

async function openCard() {
  await app.control('PATCH /state', { flags: { 'id-card-flip': true } });
  const phone = await app.openPhone();
  await signIn(phone, 'ada');
  await arrive(phone, '/');
  await phone.goto('/my-quorvex');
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
  await phone.getByRole('button', { name: 'Copy code' }).click();
  await expect(app.control('GET /log?match=clipboard&kind=record')).resolves.toEqual([
    expect.objectContaining({ args: { text: valueToDisplay } }),
  ]);
  await turn(phone);
  await retry.waitFor({ state: 'detached' });
});

it('a tap on the empty photo lets the member pick one', async () => {
  const phone = await openCard();
  const upload = phone.waitForRequest(/id\/photo/);
  await phone.getByRole('button', { name: 'Add photo' }).click();
  await phone.waitForTimeout(1000); // the menu takes no touch while it rises
  const chooser = phone.waitForEvent('filechooser');
  await phone.getByText('Choose from gallery').click();
  await (await chooser).setFiles('assets/icon.png');
  await upload;
  await phone.getByRole('button', { name: 'Edit your Quorvex iD photo' }).waitFor();
});
