import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { startTestServer } from './testServer';

let server: Awaited<ReturnType<typeof startTestServer>>;
let appFolder: string;
beforeAll(async () => {
  appFolder = await mkdtemp(join(tmpdir(), 'web-build-'));
  await mkdir(join(appFolder, '_expo'));
  await writeFile(join(appFolder, 'index.html'), '<title>app</title>');
  await writeFile(join(appFolder, '_expo/entry-1a2b.js'), 'let app;');
  server = await startTestServer(appFolder);
});
afterAll(async () => {
  await server.close();
  await rm(appFolder, { recursive: true });
});
beforeEach(() => server.ask('POST control/reset'));

const lastEntry = async () => (await server.ask('GET control/log?kind=request')).json.at(-1);

describe('requests that the app can’t have meant', () => {
  test.each([
    [
      'a private header',
      'GET account/account/member',
      { headers: { 'X-PRIVATE-USE-AUTH': 'x' } },
      /x-private-use-auth/,
    ],
    ['an unfilled path', 'GET account/photos/%7Bid%7D', {}, /\{id\}/],
    ['an undefined part', 'GET market/GB/partners/undefined', {}, /undefined/],
    ['no source', 'GET account/account/member', { headers: { 'qx-source': '' } }, /qx-source/],
    ['a collection without its region', 'GET cms/api/campaignPages?locale=en-GB', {}, /region/],
    ['a token where none belongs', 'GET id/.well-known/jwks.json', { token: 'x' }, /token/],
    [
      'broken JSON',
      'POST account/v6.0/graduate/join',
      { body: '{', headers: { 'Content-Type': 'application/json' } },
      /JSON/,
    ],
  ])('%s', async (_, what, sent, sentence) => {
    const { status, text } = await server.ask(what, sent);
    expect([status, text]).toEqual([400, expect.stringMatching(sentence)]);
    expect((await lastEntry()).mistake).toBe(text);
  });

  test('an address that only looks like one passes', async () => {
    await server.ask('GET account/photos/nullable');
    expect((await lastEntry()).mistake).toBeNull();
  });
});

test('a page of the app may ask with cookies and reads the answer', async () => {
  const origin = 'http://app.quorvex.localhost:8081';
  const preflight = await server.ask('OPTIONS account/account/member', {
    headers: { Origin: origin, 'Access-Control-Request-Headers': 'qx-source,authorization' },
  });
  expect(preflight.status).toBe(204);
  expect(preflight.headers.get('access-control-allow-headers')).toBe('qx-source,authorization');

  for (const what of ['GET account/account/member', 'GET account/nothing/here']) {
    const { headers } = await server.ask(what, { headers: { Origin: origin } });
    expect(headers.get('access-control-allow-origin')).toBe(origin);
    expect(headers.get('access-control-allow-credentials')).toBe('true');
  }
});

describe('the app’s web build', () => {
  test.each([
    ['/', 'text/html', 'no-cache', '<title>app</title>'],
    ['/partners/larkfield/view?x=1', 'text/html', 'no-cache', '<title>app</title>'],
    ['/_expo/entry-1a2b.js', 'text/javascript', 'immutable', 'let app;'],
  ])('%s', async (path, type, caching, text) => {
    const answer = await server.ask(`GET app${path}`);
    expect(answer).toMatchObject({ status: 200, text });
    expect(answer.headers.get('content-type')).toContain(type);
    expect(answer.headers.get('cache-control')).toContain(caching);
    expect(answer.headers.get('content-encoding')).toBe('gzip');
  });

  test('a missing script isn’t answered with a page, nor is a file outside the build served', async () => {
    expect((await server.ask('GET app/_expo/entry-old.js')).status).toBe(404);
    expect((await server.ask('GET app/..%2f..%2f..%2f..%2fetc%2fpasswd')).text).toBe('<title>app</title>');
  });

  test('the app asks this way whether it is online', async () => {
    expect((await server.ask('HEAD app/')).status).toBe(200);
  });
});
