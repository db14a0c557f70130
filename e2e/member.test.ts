import type { Page } from 'playwright-core';

import { appForEachTest, arrive, forgetAnswers, signIn } from './app';

const app = appForEachTest({ consent: true, push: 'denied' }, { flags: 'off' });

/** An offer of the home tab that the member has saved; `ada` has some, `ben` has none. */
const savedOffer = (phone: Page) => phone.getByRole('button', { name: 'Remove from saved' }).first();

const saveOffer = (phone: Page) =>
  phone
    .getByRole('button', { name: /^Save, / })
    .last()
    .click();

const prompt = (phone: Page) => phone.getByTestId('notification-opt-in-modal');

/** From the home tab, where only members can save. */
async function signInToSave(phone: Page, member: string) {
  await saveOffer(phone);
  const signInPage = phone.waitForEvent('popup');
  await phone.getByTestId('login-button').click();
  await (await signInPage).getByTestId(`sign-in-${member}`).click();
}

/** Without a new start of the app. */
async function signOut(phone: Page) {
  await phone.evaluate(() => {
    history.pushState(null, '', '/logout');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  await arrive(phone, '/');
}

/** Until the phone has drawn all that the control page has told it. */
async function hearOut(phone: Page) {
  const report = phone.waitForRequest((request) => Boolean(request.postData()?.includes('In-app Message Clicked')));
  await app.control('POST /fire/inapp', { event: 'click', message: {}, button: { text: 'Go' }, interaction: true });
  await report;
  await phone.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))));
}

const keptTokens = async (phone: Page) =>
  JSON.stringify(await phone.context().storageState()).match(/eyJ[\w-]+\.eyJ|refresh-[\da-f]{8}/g) ?? [];

it('a cancelled sign-in changes nothing, and the next one works', async () => {
  const phone = await app.openPhone();
  await signIn(phone, 'cancel');
  await arrive(phone, '/');
  expect(await keptTokens(phone)).toEqual([]);
  await signInToSave(phone, 'ada');
  await savedOffer(phone).waitFor();
});

it('nobody gets the things of whoever had the phone before, even when their renewal is slow', async () => {
  await app.control('PATCH /state', { tokens: { seconds: 600 } }); // too short, so each look renews them
  const phone = await app.openPhone();
  await signIn(phone, 'ada');
  await savedOffer(phone).waitFor();
  await saveOffer(phone);
  await prompt(phone).waitFor();

  await app.control('PATCH /state', { tokens: { seconds: 3600 } });
  await app.control('POST /fault?match=oauth/token&delay=2500');
  const renewal = phone.waitForRequest(/oauth\/token/);
  await app.control('POST /fire/appstate', { state: 'background' });
  await app.control('POST /fire/appstate', { state: 'active' });
  const lateAnswer = (await renewal).response();
  await signOut(phone);
  await signInToSave(phone, 'ben');
  await lateAnswer;

  expect(await savedOffer(phone).isVisible()).toBe(false);
  expect(await prompt(phone).isVisible()).toBe(false);
  await saveOffer(phone);
  await prompt(phone).waitFor(); // a visitor would be asked to sign in
  await prompt(phone).getByText('Remind me later').click();

  await signOut(phone);
  await signInToSave(phone, 'ada');
  await savedOffer(phone).waitFor();
  await prompt(phone).waitFor();
});

it('signing out leaves no token on the phone, and says so when it could not', async () => {
  const phone = await app.openPhone();
  await signIn(phone, 'ada');
  await savedOffer(phone).waitFor();
  expect(await keptTokens(phone)).not.toEqual([]);

  const isLocked = await phone.addInitScript(() => {
    Storage.prototype.removeItem = () => {
      throw new Error('locked');
    };
  });
  await phone.goto('/logout');
  await phone.getByRole('alertdialog').waitFor();
  await isLocked.dispose();

  await phone.goto('/logout');
  await arrive(phone, '/');
  expect(await keptTokens(phone)).toEqual([]);

  await app.control('DELETE /log');
  await phone.goto('/partners/harbour/view');
  await phone.getByTestId('benefit-card').first().waitFor();
  const kept = await phone.waitForFunction(() => {
    const answers = localStorage.getItem('query-cache/REACT_QUERY_OFFLINE_CACHE');
    return answers?.includes('GB') && answers; // written in the next pause
  });
  const answers = await kept.jsonValue();
  const { members } = await app.control('GET /state');
  for (const said of [answers, JSON.stringify(await app.control('GET /log?kind=request'))]) {
    expect(said).toContain('GB');
    for (const name of ['auth0|ada', members.ada.account.id, 'Ada Moss', 'ada@']) expect(said).not.toContain(name);
  }
});

it('opens in a dead spot for a member with nothing kept, and fills itself when the services come back', async () => {
  const phone = await app.openPhone();
  await signIn(phone, 'ada');
  await savedOffer(phone).waitFor();
  await app.control('POST /fault?match=*&answer=cut&times=all');
  await forgetAnswers(phone);
  await phone.reload();
  await phone.getByTestId('splash').waitFor({ state: 'detached' });
  await phone.getByRole('tab').first().waitFor();
  await app.control('DELETE /fault');
  await savedOffer(phone).waitFor();
});

it('a flag that changes changes the tab, but never under the finger', async () => {
  const phone = await app.openPhone();
  await signIn(phone, 'ada');
  await savedOffer(phone).waitFor();
  const giveaway = phone.getByTestId('home-giveaway-card-0');
  for (const giveaways of [true, false]) {
    await app.control('PATCH /state', { flags: { giveaways } });
    await hearOut(phone);
    expect(await giveaway.isVisible()).toBe(!giveaways);
    await phone.getByRole('tab', { name: 'Search' }).click();
    await phone.getByRole('tab', { name: 'Home' }).click();
    await giveaway.waitFor({ state: giveaways ? 'visible' : 'detached' });
  }
});
