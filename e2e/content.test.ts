import type { Page } from 'playwright-core';

import { type App, forgetAnswers, signIn, startApp } from './app';

let app: App;
let phone: Page;
beforeAll(async () => {
  app = await startApp();
  await app.control('PATCH /state', { device: { consent: true, push: 'granted' } });
  phone = await app.openPhone();
  await signIn(phone, 'ada');
});
afterAll(() => app.close());

const BOOKS = { text: '20% off every paperback', id: 'eeeeeeee-0000-4000-8000-000000000201' };
const TEA = { text: '20% off loose-leaf tins', id: 'eeeeeeee-0000-4000-8000-000000001501' };

/** The heart on the card of an offer, in this state. */
const heartOf = ({ text }: typeof BOOKS, state: 'Save' | 'Remove from saved') =>
  phone.getByRole('button', { name: `${state}, ${text}`, exact: true }).last();

it('knows the brands of all offers from one request', async () => {
  await heartOf(BOOKS, 'Save').waitFor();
  await heartOf(TEA, 'Save').waitFor();
  const requests: { what: string }[] = await app.control('GET /log?kind=request&match=market/GB/partners');
  expect(requests.map(({ what }) => what)).toEqual(['GET market/GB/partners']);
});

it('two hearts in a row, the first refused: both end as the service has it', async () => {
  await app.control('POST /fault?match=saved/perks&answer=500&delay=300');
  const refusal = phone.waitForResponse((answer) => answer.status() === 500);
  await heartOf(BOOKS, 'Save').click();
  await heartOf(TEA, 'Save').click();
  await refusal;

  const expectHearts = async () => {
    await heartOf(BOOKS, 'Save').waitFor();
    await heartOf(TEA, 'Remove from saved').waitFor();
  };
  await expectHearts();
  const { members } = await app.control('GET /state');
  const saved = members.ada.saved.map(({ id }: { id: string }) => id);
  expect([BOOKS, TEA].map(({ id }) => saved.includes(id))).toEqual([false, true]);
  await phone.reload();
  await expectHearts();
});

it('what was removed stays removed after a new start', async () => {
  const isAnswered = (method: string) =>
    phone.waitForResponse((answer) => answer.url().includes('//saved.') && answer.request().method() === method);
  const answers = [isAnswered('DELETE'), isAnswered('POST')];
  await heartOf(TEA, 'Remove from saved').click();
  await heartOf(BOOKS, 'Save').click();
  await Promise.all(answers);

  const isForgetful = await forgetAnswers(phone);
  await phone.reload();
  await heartOf(BOOKS, 'Remove from saved').waitFor(); // so the list has come
  await heartOf(TEA, 'Save').waitFor();
  await isForgetful.dispose();
});

it('shows the last content at once when no service answers', async () => {
  const saved = `"id":"${BOOKS.id}","type":"PERK"`;
  await phone.waitForFunction((text) => Object.values<string>(localStorage).some((kept) => kept.includes(text)), saved);
  await app.control('POST /fault?match=*&answer=cut&times=all');
  await phone.reload();
  await heartOf(BOOKS, 'Remove from saved').waitFor({ timeout: 5000 });
});
