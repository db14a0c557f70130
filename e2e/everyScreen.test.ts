import { type App, startApp } from './app';
import { readAddresses } from './every-screen/addresses';
import { CONDITIONS, bring } from './every-screen/conditions';
import { PEOPLE, type Session, visitOnce } from './every-screen/people';
import { walk } from './every-screen/walk';

/** Faults that are known, by the place where a visit ends. Everything else has to be in order. */
const KNOWN: { place: string; complaints: string[]; reason: string }[] = [
  {
    place: '/verify',
    complaints: ['It never ends to load.', 'There is nothing to read.', 'There is no way on.'],
    reason: 'Without an action there is nothing to verify; every link in the app names one.',
  },
  {
    place: '/content-info-modal',
    complaints: ['There is no way on.'],
    reason: 'A sheet for staff, which a phone closes by its back key.',
  },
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
