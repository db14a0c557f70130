import { startTestServer } from '../server/testServer';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.close());

const accountOf = async (token: string) => (await server.ask('GET account/account/member', { token })).json;

test('a visitor is known by a cookie', async () => {
  const first = await server.ask('GET account/account/member');
  const cookie = first.headers.get('set-cookie')!;
  expect(cookie).toContain(`QX.TID=${first.json.id}; Domain=quorvex.localhost; Path=/`);

  const second = await server.ask('GET account/account/member', {
    headers: { Cookie: `temp=1; QX.TID=${first.json.id}` },
  });
  expect(second.json).toMatchObject({ id: first.json.id, state: 'Anon', name: '', expires: null });
  expect(second.headers.has('set-cookie')).toBe(false);
});

test('an uploaded photo is served as it came', async () => {
  const token = (await server.signIn('ada')).access_token;
  const picture = Uint8Array.from([137, 80, 78, 71, 13, 10, 13, 10, 45, 45, 0, 255]);
  const form = new FormData();
  form.append('note', 'first');
  form.append('photo', new Blob([picture], { type: 'image/png' }), 'me.png');
  expect((await server.ask('POST account/id/photo', { token, body: form })).status).toBe(200);

  const { photoIsSet, photoUrl } = await accountOf(token);
  expect(photoIsSet).toBe(true);
  const served = await fetch(photoUrl);
  expect(served.headers.get('content-type')).toBe('image/png');
  expect(new Uint8Array(await served.arrayBuffer())).toEqual(picture);

  const text = new FormData();
  text.append('photo', 'no file');
  expect((await server.ask('POST account/id/photo', { token, body: text })).status).toBe(400);
});

test.each([
  ['eve', 200, { state: 'Verified', isGraduate: true }],
  ['max', 409, { state: 'Expired', isGraduate: false }],
])('%s asks to join the graduate membership: %i', async (member, status, account) => {
  const token = (await server.signIn(member)).access_token;
  expect((await server.ask('GET account/v6.0/graduate/eligible', { token })).status).toBe(status);
  expect((await server.ask('POST account/v6.0/graduate/join', { token, body: {} })).status).toBe(status);
  expect(await accountOf(token)).toMatchObject(account);
});

test('the e-mail switch is kept', async () => {
  const token = (await server.signIn('ben')).access_token;
  const post = (body: unknown) => server.ask('POST account/v6.0/account/update-email-settings', { token, body });
  expect((await post({ EmailOptIn: 'no' })).status).toBe(400);
  expect((await post({ EmailOptIn: false })).status).toBe(200);
  expect((await accountOf(token)).emailOptIn).toBe(false);
});
