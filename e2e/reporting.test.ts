import type { Page, Request } from 'playwright-core';

import { type App, signIn, startApp } from './app';

interface Report {
  /** Who was told. */
  service: string;
  call: string;
  args: Record<string, unknown> | null;
}

let app: App;
beforeAll(async () => {
  app = await startApp();
});
beforeEach(async () => {
  await app.control('POST /reset');
  await app.control('DELETE /log');
});
afterAll(() => app.close());

const isReport = (request: Request) => request.url().endsWith('/record');

/** What the phone tells its outside services from now on. */
function listenTo(phone: Page) {
  const reports: Report[] = [];
  phone.on('request', (request) => isReport(request) && reports.push(request.postDataJSON()));
  return {
    reports,
    /** Waits for a report, which may have been made already. */
    async until(what: string) {
      while (!reports.some((report) => JSON.stringify(report).includes(what))) {
        await phone.waitForEvent('request', isReport);
      }
    },
  };
}

/** The ad server counts its adverts whatever the member allows, so it tells when a screen's events are through. */
const ADVERT_COUNTED = '"service":"Kevel"';

it('tells nobody anything before the member has answered, and then only those whom they allow', async () => {
  await app.control('PATCH /state', { flags: { OnboardingFlow: false } });
  const phone = await app.openPhone();
  await phone.getByRole('button', { name: 'More options' }).click();
  const needed = /^(consent|crash reporting|launchDarkly|updates)$/;
  const told: Report[] = await app.control('GET /log?kind=record');
  expect(told.filter(({ service }) => !needed.test(service))).toEqual([]);

  const { reports, until } = listenTo(phone);
  const heardOfHome = () =>
    reports.filter(({ call }) => call === 'screen Content Home Feed').map(({ service }) => service);
  await phone.getByRole('switch', { name: 'Segment' }).check();
  await phone.getByRole('switch', { name: 'UXCam' }).check();
  await phone.getByRole('button', { name: 'Save' }).click();
  await until('"service":"session replay","call":"start"');
  await phone.getByTestId('explore-button').click();
  await until(ADVERT_COUNTED);
  expect(new Set(heardOfHome())).toEqual(new Set(['segment', 'DirectUXCam']));
  expect(reports.filter(({ service }) => /^(marketing|push)$/.test(service))).toEqual([]);

  await app.control('PATCH /state', { device: { consent: false } });
  reports.splice(0);
  await phone.reload();
  await until(ADVERT_COUNTED);
  expect(heardOfHome()).toEqual([]);
  expect(reports).not.toContainEqual(expect.objectContaining({ service: 'session replay', call: 'start' }));
});

it('reports the way from an offer to its code, each step once and with names', async () => {
  await app.control('PATCH /state', { device: { consent: true } });
  const phone = await app.openPhone();
  const { reports, until } = listenTo(phone);
  await signIn(phone, 'ada');
  await until('screen Content Home Feed');
  await until(ADVERT_COUNTED);
  reports.splice(0);
  await phone.getByText('20% off all coffee').first().click();

  const way = [
    'screen Content Partner - Larkfield Coffee',
    'track Content Interaction',
    'track Perk Accessed',
    'track Perk Revealed',
    'track Perk Viewed',
  ];
  for (const step of way) await until(step);
  const isAboutSteps = ({ service, call }: Report) => service === 'segment' && !/Impression|Flag State/.test(call);
  const steps = reports.filter(isAboutSteps);
  expect(steps.map(({ call }) => call).sort()).toEqual(way);
  const argsOf = (name: string) => steps.find(({ call }) => call.endsWith(name))?.args;
  const place = { partner: 'Larkfield Coffee', userState: 'Verified', memberType: 'student', region: 'GB' };
  const perk = { ...place, perkDetail: '20% off all coffee', perkChannel: 'online', perkType: 'student-offer' };
  expect(argsOf('Larkfield Coffee')).toMatchObject({ ...place, previousScreen: 'Content Home Feed' });
  expect(argsOf('Content Interaction')).toMatchObject({ ...perk, screenName: 'Content Home Feed' });
  expect(argsOf('Perk Revealed')).toMatchObject({ ...perk, screenName: 'Content Partner - Larkfield Coffee' });
});

/** All that the phone keeps for the app, which writes what it knows when it's left. */
const keptOn = (phone: Page) =>
  phone.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
    const kept: [name: string, text: string][] = Object.entries(localStorage);
    Reflect.deleteProperty(document, 'visibilityState');
    document.dispatchEvent(new Event('visibilitychange'));
    return kept;
  });

it('tells nobody a link’s secret or who the member is, and leaves neither on the phone, nor what they searched for', async () => {
  await app.control('PATCH /state', { flags: { OnboardingFlow: false }, device: { consent: true, push: 'denied' } });
  const phone = await app.openPhone();
  const { reports, until } = listenTo(phone);
  await signIn(phone, 'ada');
  await until('screen Content Home Feed');
  const resetLink = '{www}/GB/en-GB/account/reset-password?token=RESET-SECRET&utm_source=mail';
  await app.control('POST /fire/link', { url: resetLink });
  await until('screen /webview/');
  await app.control('POST /fire/push', { action: 'deeplink', url: 'quorvex://?token=RESET-SECRET' });
  await until('track Push Notification Clicked');

  await phone.getByRole('tab', { name: 'Search' }).click();
  await phone.getByRole('textbox').fill('diabetes');
  await phone.getByText(/any results for/).waitFor();
  reports.splice(0);
  await phone.getByRole('tab', { name: 'My iD' }).click();
  await until('"service":"session replay","call":"occludeSensitiveView"'); // the card

  const { name, email } = (await app.control('GET /state')).members.ada.account;
  const secrets = ['RESET-SECRET', name, email, 'eyJ']; // with which each token begins
  const secretsIn = (said: unknown) => secrets.filter((secret) => JSON.stringify(said).includes(secret));
  const searched = (kept: [string, string][]) =>
    kept.filter(([store, text]) => text.includes('diabetes') && !store.includes('useSearchStore'));
  const keptBefore = await keptOn(phone);
  expect(secretsIn(keptBefore.filter(([store]) => !store.startsWith('protected/')))).toEqual([]);
  expect(searched(keptBefore)).toEqual([]);

  await phone.getByRole('button', { name: 'Log out' }).click();
  await until('track Logged Out');
  const keptAfter = await keptOn(phone);
  expect([secretsIn(keptAfter), searched(keptAfter)]).toEqual([[], []]);
  const leaving = reports.filter(
    ({ service, call, args }) => service === 'segment' && /Logged Out|"log-out"/.test(call + JSON.stringify(args)),
  );
  expect(leaving.map(({ args }) => args?.userState)).toEqual(['Verified', 'Verified']);

  const told: Report[] = await app.control('GET /log?kind=record');
  for (const service of ['segment', 'attribution', 'marketing', 'session replay', 'crash reporting'])
    expect([service, told.some((report) => report.service === service)]).toEqual([service, true]);
  expect(told.filter((report) => secretsIn(report).length > 0)).toEqual([]);
});
