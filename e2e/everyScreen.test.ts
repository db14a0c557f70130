import { type App, signIn, startApp } from './app';
import { readAddresses } from './every-screen/addresses';
import { CONDITIONS, bring } from './every-screen/conditions';
import { pressByKeyboard, readStops } from './every-screen/keyboard';
import { PEOPLE, type Session, visitOnce } from './every-screen/people';
import { walk } from './every-screen/walk';

/** Faults that are known, by the place where a visit ends. Everything else has to be in order. */
const KNOWN: { place: string; complaints: string[]; reason: string }[] = [
  {
    place: '/verify',
    complaints: ['It never ends to load.', 'There is nothing to read.', 'There is no way on.', 'Nothing leads back.'],
    reason: 'Without an action there is nothing to verify; every link in the app names one.',
  },
  {
    place: '/content-info-modal',
    complaints: ['There is no way on.', 'Nothing leads back.'],
    reason: 'A sheet for staff, which a phone closes by its back key.',
  },
  ...['/forced-update', '/landing', '/onboarding-journey'].map((place) => ({
    place,
    complaints: ['Nothing leads back.'],
    reason: 'It comes before everything else.',
  })),
];

/** These sign the member out, so they come last. */
const LAST = ['/onboarding-journey', '/logout', '/landing'];

let app: App;
let sessions: [person: string, session: Session][];

beforeAll(async () => {
  app = await startApp();
  await app.control('PATCH /state', {
    device: { consent: true, push: 'denied' },
    flags: { graduates: false }, // else one prompt hides every screen from whose status has ended
    tokens: { seconds: 360_000 }, // the clock runs ahead by hours
  });
  sessions = await Promise.all(
    Object.keys(PEOPLE).map(async (person) => [person, await visitOnce(app, person)] as [string, Session]),
  );
}, 120_000);
afterAll(() => app.close());

const isKnown = (place: string, complaint: string) =>
  KNOWN.some((known) => known.place === place && known.complaints.includes(complaint));

it.each(Object.entries(CONDITIONS))(
  'every screen has something to read and a way on, with %s',
  async (_, condition) => {
    await bring(app, condition);
    const addresses = readAddresses(app.port)
      // A service that tells nothing can't tell either whether something exists.
      .filter(({ isUnknown }) => !isUnknown || condition.tellsWhatExists)
      .sort((one, other) => LAST.indexOf(one.route) - LAST.indexOf(other.route));
    const faults: string[] = [];
    await Promise.all(
      sessions
        .filter(([person]) => condition.who?.includes(person) ?? true)
        .map(([person, session]) =>
          walk({ app, session, condition }, addresses, (path, { place, complaints }) =>
            complaints
              .filter((complaint) => !isKnown(place, complaint))
              .forEach((complaint) => faults.push(`${person} at ${path}: ${complaint}`)),
          ),
        ),
    );
    expect(faults).toEqual([]);
  },
  300_000,
);

const HARBOUR = '/partners/harbour/view';
const GAME = '/games?campaignName=coffee-run';

it.each([
  ['an offer', 'ada', HARBOUR, ['Book a court'], 'Book a court for half the price', undefined],
  ['its terms', 'ada', HARBOUR, ['Book a court', 'See terms and conditions'], 'Terms and conditions', 'Escape'],
  ['a giveaway', 'ada', '/', ['Win a year of coffee'], 'Win a year of coffee', 'Escape'],
  ['the photo menu', 'ada', '/id-card-modal', ['Add photo'], 'Edit your Quorvex iD photo', 'Escape'],
  ['the prompt about notifications', 'ada', '/', ['Save'], 'Never miss an offer', 'Remind me later'],
  ['the prompt to sign in for a heart', undefined, '/', ['Save'], 'Log in to save', 'Escape'],
  ['the prompt to sign in for a game', undefined, GAME, [], 'You’re just one tap away', 'Close'],
  ['the prompt to prove a status', 'ben', GAME, [], 'Join the game!', 'Escape'],
  ['the prompt to prove it again', 'eve', GAME, [], 'Get back in the game!', 'Escape'],
])('the keyboard opens %s, gets to nothing behind it, and comes back', async (...row) => {
  const [, member, path, presses, title, wayOut] = row;
  await bring(app, {});
  const phone = await app.openPhone('/', { reducedMotion: 'reduce' });
  await (member ? signIn(phone, member) : phone.getByTestId('explore-button').click());
  await phone.locator('[data-testid^=home-section-] [role=button]').first().waitFor();
  if (path !== '/') await phone.goto(path);
  for (const name of presses) await pressByKeyboard(phone, name);
  await phone.locator(':focus', { hasText: title }).waitFor();
  const stops = await readStops(phone);
  expect(stops).not.toEqual([]);
  expect(stops.filter(({ fault }) => fault)).toEqual([]);

  if (!wayOut) return;
  await phone.locator(':focus').click({ trial: true }); // a menu doesn't listen before it stands still
  await (wayOut === 'Escape' ? phone.keyboard.press('Escape') : pressByKeyboard(phone, wayOut));
  // What came by itself leaves the focus to the page's title.
  const opener = presses.at(-1);
  const place = opener ? phone.getByRole('button', { name: opener }) : phone.getByRole('heading');
  await place.and(phone.locator(':focus')).waitFor();
});

it('the keyboard stays on the tab bar when it opens a tab, and passes over those that are closed', async () => {
  await bring(app, {});
  const phone = await app.openPhone('/', { reducedMotion: 'reduce' });
  await phone.getByTestId('explore-button').click();
  for (const name of ['My iD', 'Home', 'My iD']) {
    const tab = phone.getByRole('tab', { name });
    await tab.press('Enter');
    await tab.and(phone.locator('[aria-selected=true]:focus')).waitFor();
  }
  expect((await readStops(phone)).filter(({ fault }) => fault)).toEqual([]);
});
