import type { Page } from 'playwright-core';

import { appForEachTest, arrive, forgetAnswers, signIn } from './app';

const app = appForEachTest({ consent: true, push: 'denied' }, { flags: 'off' });

async function openCard() {
  await app.control('PATCH /state', { flags: { 'id-card-flip': true } });
  const phone = await app.openPhone();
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
  await phone.getByRole('button', { name: 'Copy code' }).click();
  await expect(app.control('GET /log?match=clipboard&kind=record')).resolves.toEqual([
    expect.objectContaining({ args: { text: valueToDisplay } }),
  ]);
  await turn(phone);
  await retry.waitFor({ state: 'detached' });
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
