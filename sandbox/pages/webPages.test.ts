import { startTestServer } from '../server/testServer';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.close());
beforeEach(() => server.ask('POST control/reset'));

const stateOf = async (member: string) =>
  (await server.ask('GET control/state')).json.members[member].account.state as string;

const PARTNER = '/GB/en-GB/partners/aaaaaaaa-0000-4000-8000-000000000001/view';

test('a page shows how it was asked, harmlessly', async () => {
  const { status, text } = await server.ask('GET www/any/page?q=%3Cscript%3E1', { headers: { Cookie: 'GotApp=true' } });
  expect(status).toBe(200);
  expect(text).toContain(`http://www.quorvex.localhost:${server.port}/any/page`);
  expect(text).toMatch(/<dt>q<\/dt>\s*<dd>&lt;script&gt;1<\/dd>/);
  expect(text).toMatch(/<dt>GotApp<\/dt>\s*<dd>true<\/dd>/);
});

test('the sign-in of the app reaches the web site as cookies, by which the verification page knows the member', async () => {
  const { access_token: token } = await server.signIn('ben');
  await server.signIn('ada');
  const exchange = await server.ask('GET www/resources/api/web-auth-exchange', { token });
  const cookies = exchange.headers.getSetCookie().map((cookie) => cookie.split(';')[0]);
  expect(cookies).toEqual([`auth=${token}`, expect.stringMatching(/^auth-legacy=./)]);

  await server.ask('POST www/account/verified', { headers: { Cookie: cookies.join('; ') } });
  expect(await stateOf('ben')).toBe('Verified');
});

describe('verification in the system browser', () => {
  const address = `login/GB/en-GB/account/verify?source=app&redirect_uri=`;
  const callback = 'org.quorvex.app://account/auth/verify/login.quorvex.localhost/org.quorvex.app/callback';
  const end = (outcome: string, redirectUri = callback) =>
    server.ask(`POST ${address}${encodeURIComponent(redirectUri)}`, { body: { outcome } });

  test('success verifies the member who signed in last and says where to go on', async () => {
    await server.signIn('eve');
    const { headers } = await end('1');
    const back = new URL(headers.get('location')!);
    expect(back.href.startsWith(callback)).toBe(true);
    expect(Object.fromEntries(back.searchParams)).toEqual({
      status: 'success',
      redirectUri: `http://www.quorvex.localhost:${server.port}/account/wayf`,
    });
    expect(await stateOf('eve')).toBe('Verified');
  });

  test('other ends leave the member as they were', async () => {
    await server.signIn('eve');
    expect((await end('7')).headers.get('location')).toBe(`${callback}?status=failure`);
    expect((await end('10')).headers.get('location')).toBe(callback);
    expect((await end('0', 'http://elsewhere.localhost/')).status).toBe(400);
    expect(await stateOf('eve')).toBe('Expired');
  });

  test('nobody can be verified when nobody is signed in', async () => {
    await server.ask('GET id/v2/logout?returnTo=quorvex://home');
    expect((await end('0')).status).toBe(409);
  });
});

test.each([
  ['the phone', {}, 302],
  ['a page, which can’t look into a redirect', { Origin: 'http://app.quorvex.localhost:1' }, 200],
])('a shop link tells %s that it leads to a partner', async (_, headers, status) => {
  const answer = await server.ask('GET www/r/harbour', { headers });
  expect(answer.status).toBe(status);
  expect(answer.headers.get('location')).toBe(`http://www.quorvex.localhost:${server.port}${PARTNER}`);
});

test('a legal document is a PDF whose parts lie where its table says', async () => {
  const { headers, text } = await server.ask('GET legal/l/legal/ad-disclosure.pdf?acceptLanguage=de-AT');
  expect(headers.get('content-type')).toBe('application/pdf');
  expect(text).toContain('Austrian German \\(de-AT\\)');
  const places = [...text.matchAll(/^(\d{10}) 00000 n/gm)].map(([, place]) => Number(place));
  expect(places.map((place) => text.slice(place, place + 5))).toEqual([1, 2, 3, 4, 5].map((part) => `${part} 0 o`));
  expect(text.slice(Number(/startxref\n(\d+)/.exec(text)?.[1])).startsWith('xref')).toBe(true);
});

test('an unknown address of the site’s own services isn’t answered with a page', async () => {
  expect((await server.ask('GET www/resources/api/GB/nothing')).status).toBe(404);
});
