import { appForEachTest, arrive, signIn } from './app';

interface LogEntry {
  what: string;
  mistake: string | null;
  headers: Record<string, string>;
}

const LANDING = '/landing?action=fresh-install';

const app = appForEachTest({ consent: true });

const readLog = (match: string): Promise<LogEntry[]> => app.control(`GET /log?kind=request&match=${match}`);
const cutServices = () => app.control('POST /fault?match=*&answer=cut&times=all');

function subjectOf(authorization = '') {
  const [, payload = ''] = authorization.split('.');
  return JSON.parse(Buffer.from(payload, 'base64url').toString() || '{}').sub;
}

it('greets newcomers, signs them in, and knows them from then on, with or without the services', async () => {
  const phone = await app.openPhone();
  await arrive(phone, LANDING);
  await signIn(phone, 'ada');
  await arrive(phone, '/');

  await app.control('DELETE /log');
  // However fresh it is: the app may have been closed while the member changed it.
  const asked = phone.waitForRequest(/account\/member/);
  await phone.reload();
  await phone.getByTestId('splash').waitFor({ state: 'detached' });
  expect(subjectOf((await asked).headers().authorization)).toBe('auth0|ada');
  expect((await readLog('')).filter(({ mistake }) => mistake)).toEqual([]);

  await cutServices();
  await phone.reload();
  await phone.getByTestId('splash').waitFor({ state: 'detached' });
  await arrive(phone, '/');
});

it('waits for the services when it has never been started before', async () => {
  await cutServices();
  const phone = await app.openPhone();
  await arrive(phone, LANDING);
  expect(await phone.getByTestId('splash').isVisible()).toBe(true);

  await app.control('DELETE /fault');
  await phone.getByTestId('splash').waitFor({ state: 'detached' });
});

it('stops members from other regions, who can still get help', async () => {
  const phone = await app.openPhone();
  await signIn(phone, 'nils');
  await arrive(phone, '/unsupported-region');
  await phone.getByRole('button', { name: 'Support' }).click();
  await arrive(phone, '/support');
});

it('stops an outdated version at once, and leads to the new one', async () => {
  const phone = await app.openPhone();
  await phone.getByTestId('explore-button').click();
  await arrive(phone, '/');
  await app.control('PATCH /state', { flags: { ForceUpdateMinimumAppVersion: '99.0.0' } });
  await arrive(phone, '/forced-update');
  const store = phone.waitForEvent('popup');
  await phone.getByRole('button').click();
  expect((await store).url()).toMatch(/store\..*\/details\?id=org\.quorvex\.app$/);
});

it('speaks the phone’s language', async () => {
  const phone = await app.openPhone('/', { locale: 'de-DE' });
  await phone.getByTestId('explore-button').click();
  const tabs = phone.getByRole('tab');
  await tabs.first().waitFor();
  expect(await tabs.allInnerTexts()).toEqual(
    ['Startseite', 'Suche', 'Gespeichert', 'Meine iD'].map((label) => expect.stringContaining(label)),
  );
});
