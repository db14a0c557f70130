import { setTimeout as wait } from 'node:timers/promises';

import { startTestServer } from '../server/testServer';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.close());
beforeEach(async () => {
  await server.ask('POST control/reset');
  await server.ask('DELETE control/log');
});

const member = (token?: string) => server.ask('GET account/account/member', { token });

describe('faults', () => {
  test('the newest that fits wins and is used up', async () => {
    await server.ask('POST control/fault?match=account/&answer=500&times=all');
    await server.ask('POST control/fault?match=GET%20account/account&answer=200&times=2', {
      body: { id: 'x', expires: '@now+5d', photoUrl: '{images}/a.png' },
    });
    const answers = [await member(), await member(), await member(), await member()];
    expect(answers.map(({ status }) => status)).toEqual([200, 200, 500, 500]);
    expect(answers[0]!.json.photoUrl).toBe(`http://images.quorvex.localhost:${server.port}/a.png`);
    expect(Date.parse(answers[0]!.json.expires) - Date.now()).toBeGreaterThan(4.9 * 86_400_000);
    expect(answers[2]!.text).toBe('');

    await server.ask('DELETE control/fault');
    expect((await member()).status).toBe(200);
  });

  test('a dead spot cuts every service but leaves the app’s own page and the control addresses', async () => {
    await server.ask('POST control/fault?match=*&answer=cut&times=all');
    await expect(member()).rejects.toThrow('fetch failed');
    await expect(server.ask('GET app/')).resolves.toBeDefined();
  });

  test('an answer comes late or never', async () => {
    await server.ask('POST control/fault?match=account&delay=300');
    const startedAt = Date.now();
    expect((await member()).json.state).toBe('Anon');
    expect(Date.now() - startedAt).toBeGreaterThanOrEqual(295);

    await server.ask('POST control/fault?match=account&answer=never');
    expect(await Promise.race([member().catch(() => {}), wait(300, 'nothing')])).toBe('nothing');
  });

  test.each(['answer=500', 'match=x&answer=ever', 'match=x', 'match=x&answer=500&times=0'])(
    'refused: %s',
    async (query) => {
      expect((await server.ask(`POST control/fault?${query}`)).status).toBe(400);
    },
  );
});

describe('state', () => {
  test('a part changes, the rest stays, a reset brings back the start', async () => {
    const token = (await server.signIn('ben')).access_token;
    const { status } = await server.ask('PATCH control/state', {
      body: { members: { ben: { account: { state: 'Verified', expires: '@now+1d' } } }, flags: { giveaways: false } },
    });
    expect(status).toBe(200);
    expect((await member(token)).json).toMatchObject({ state: 'Verified', name: 'Ben Okoro' });

    const off = await server.ask('POST control/reset?flags=off');
    expect(off.json.flags).toMatchObject({ giveaways: false, 'nexalume-fake-door-v2': 'off' });
    expect((await member(token)).json.state).toBe('Registered');
    expect((await server.ask('POST control/reset')).json.flags.giveaways).toBe(true);
  });

  test('the list of content blocks is given whole', async () => {
    const { json } = await server.ask('PATCH control/state', { body: { device: { marketing: { blocks: {} } } } });
    expect(json.device.marketing).toEqual({ configured: true, blocks: {} });
  });

  test('a mistyped name changes nothing', async () => {
    const { status, text } = await server.ask('PATCH control/state', {
      body: { flags: { giveaways: false, givaways: true } },
    });
    expect([status, text]).toEqual([400, 'The state has no "flags.givaways".']);
    expect((await server.ask('GET control/state')).json.flags.giveaways).toBe(true);
  });
});

test('the log tells requests and records in order and can be searched', async () => {
  await server.ask('GET account/photos/x%20y?w=256');
  await server.ask('POST control/record', {
    body: JSON.stringify({ service: 'segment', call: 'track', name: 'Search Selected', args: { searchText: 'tea' } }),
  });
  const { json } = await server.ask('GET control/log');
  expect(json).toMatchObject([
    { kind: 'request', what: 'GET account/photos/x y?w=256', query: { w: '256' }, status: 404, mistake: null },
    { kind: 'record', what: 'segment track Search Selected', args: { searchText: 'tea' } },
  ]);
  expect((await server.ask('GET control/log?match=photos')).json).toHaveLength(1);
  expect((await server.ask('GET control/log?kind=record')).json).toHaveLength(1);
});

test('a record that holds a token is refused and not kept', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { access_token } = await server.signIn('ada');
  const record = { service: 'Sentry', call: 'captureException', args: { url: `http://x/?auth=${access_token}` } };
  expect((await server.ask('POST control/record', { body: record })).status).toBe(400);
  expect(error).toHaveBeenCalled();

  const [entry] = (await server.ask('GET control/log?kind=record')).json;
  expect(entry.mistake).toContain('token');
  expect(JSON.stringify(entry)).not.toContain(access_token);
});

test('open apps hear of changes and happenings', async () => {
  const leave = new AbortController();
  const answer = await fetch(`http://control.quorvex.localhost:${server.port}/stream`, { signal: leave.signal });
  const reader = answer.body!.pipeThrough(new TextDecoderStream()).getReader();
  const next = async () => (await reader.read()).value;
  expect(await next()).toMatch(/^event: state\ndata: \{"members"/);

  await server.ask('PATCH control/state', { body: { device: { marketing: { configured: false } } } });
  expect(await next()).toMatch(/^event: state\ndata: \{"device":\{"marketing":\{"configured":false,"blocks":\{"home/);

  const fire = () => server.ask('POST control/fire/link', { body: { url: '{www}/GB/en-GB/home' } });
  expect((await fire()).json).toEqual({ reached: 1 });
  expect(await next()).toBe(
    `event: fire\ndata: {"what":"link","body":{"url":"http://www.quorvex.localhost:${server.port}/GB/en-GB/home"}}\n\n`,
  );

  leave.abort();
  await wait(50);
  expect((await fire()).json).toEqual({ reached: 0 });
});
