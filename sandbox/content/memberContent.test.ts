import { startTestServer } from '../server/testServer';
import { benefitId, giveawayId, partnerId } from '../world/identifiers';

let server: Awaited<ReturnType<typeof startTestServer>>;
let ada: string;
let ben: string;

beforeAll(async () => {
  server = await startTestServer();
  [ada, ben] = (await Promise.all(['ada', 'ben'].map(server.signIn))).map((tokens) => tokens.access_token) as [
    string,
    string,
  ];
});
beforeEach(() => server.ask('POST control/reset'));
afterAll(() => server.close());

describe('saved items', () => {
  const perk = {
    id: benefitId('3001'),
    channel: 'online',
    partnerId: partnerId('30'),
    region: 'GB',
    subdomain: 'stridemark',
  };
  const saved = async (token: string): Promise<{ id: string; type: string; isAutoSaved?: boolean }[]> =>
    (await server.ask('GET saved/saved-items', { token })).json;

  it('come and go, each with its own kind', async () => {
    await server.ask('POST saved/perks', { token: ben, body: perk });
    await server.ask('POST saved/perks', { token: ben, body: perk });
    await server.ask('POST saved/offers', { token: ben, body: { offerId: benefitId('1703') } });
    expect((await saved(ben)).map(({ type }) => type)).toEqual(['OFFER', 'PERK']);

    await server.ask('DELETE saved/perks', { token: ben, body: perk });
    await server.ask(`DELETE saved/offers/${benefitId('1703')}`, { token: ben });
    expect(await saved(ben)).toEqual([]);
  });

  it('keep a brand as chosen by hand when it is saved along with an offer', async () => {
    const save = (brandId: string, isAutoSaved: boolean) =>
      server.ask('POST saved/brands', { token: ada, body: { brandId, isAutoSaved } });
    await save(partnerId('01'), true);
    await save(partnerId('16'), false);
    const brands = (await saved(ada)).filter(({ type }) => type === 'BRAND');
    expect(brands.map(({ isAutoSaved }) => isAutoSaved)).toEqual([false, false]);
  });

  it('can be as many as nobody has, each with a benefit behind it', async () => {
    await server.ask('POST control/saved?member=ada&count=800');
    const all = await saved(ada);
    expect(new Set(all.map(({ id }) => id)).size).toBe(800);
    const last = all.at(-1)!.id;
    expect((await server.ask(`GET market/GB/benefits/${last}`)).json).toMatchObject({ id: last });
  });

  it.each([
    ['POST saved/brands', { brandId: partnerId('01') }, 400],
    ['POST saved/brands', { brandId: partnerId('99'), isAutoSaved: false }, 404],
    ['POST saved/perks', { ...perk, subdomain: undefined }, 400],
    ['POST saved/perks', { ...perk, id: benefitId('9902') }, 404],
    ['POST saved/offers', { offerId: perk.id }, 404],
    ['DELETE saved/perks', undefined, 400],
  ])('%s with %j is refused', async (what, body, status) => {
    expect((await server.ask(what, { token: ada, body })).status).toBe(status);
  });
});

it.each([
  ['petitions', 'petition-count', partnerId('13'), 99],
  ['votes', 'vote-count', partnerId('14'), 1234],
])('counts %s, one for each member', async (list, count, brandId, atStart) => {
  const sign = () => server.ask(`POST saved/${list}`, { token: ada, body: { brandId, regionCode: 'GB' } });
  expect([(await sign()).status, (await sign()).status]).toEqual([200, 409]);

  const read = async (path: string, token?: string) =>
    (await server.ask(`GET saved/${path}/GB/${brandId}`, { token })).json;
  expect(await read(list, ada)).toEqual({ total: atStart + 1, enrolled: true });
  expect(await read(list, ben)).toEqual({ total: atStart + 1, enrolled: false });
  expect(await read(count)).toEqual({ total: atStart + 1, enrolled: false });
});

describe('entries', () => {
  const enter = async (number: string) =>
    (await server.ask(`POST content/competitions/${giveawayId(number)}/entries`, { token: ada })).status;

  it.each([
    ['an open giveaway', '01', [200, 409]],
    ['one that has ended', '04', [409, 409]],
    ['one without a readable end', '0a', [200, 409]],
    ['an unknown one', '99', [404, 404]],
  ])('%s, twice', async (_, number, statuses) => {
    expect([await enter(number), await enter(number)]).toEqual(statuses);
  });

  it('are counted, and tell a member who hasn’t entered what they tell the others', async () => {
    const id = giveawayId('01');
    const { json: status } = await server.ask(
      `GET content/competitions/${id}/entries/11111111-1111-4111-8111-111111111111`,
      { token: ada },
    );
    expect(status).toEqual({ status: 'Pending' });
    await enter('01');
    expect((await server.ask(`GET content/giveaways/${id}`)).json.numberOfEntries).toBe(129);
  });
});

it('the chat answers with offers, to its own token only', async () => {
  const body = { messages: [{ role: 'user', parts: [{ type: 'text', text: 'Where is coffee cheap?' }] }] };
  expect((await server.ask('POST www/resources/api/chat', { token: ada, body })).status).toBe(403);

  const { refresh_token } = await server.signIn('ada');
  const wish = { grant_type: 'refresh_token', refresh_token, audience: 'https://www.quorvex.localhost/app-api' };
  const { json } = await server.ask('POST id/oauth/token', { body: { ...wish, scope: 'openid' } });
  const { text } = await server.ask('POST www/resources/api/chat', { token: json.access_token, body });
  const events = [...text.matchAll(/^data: (\{.+)$/gm)].map(([, event]) => JSON.parse(event!));
  expect(events.map(({ delta = '' }) => delta).join('')).toContain('**Larkfield Coffee**: 20% off all coffee.');
  expect(text).toMatch(/data: \[DONE\]\n\n$/);
});

describe('access', () => {
  const open = async (perk: string, forceNew = false, token = ada) =>
    (await server.ask(`POST perks/access/${perk}`, { token, body: { subdomain: perk.split('/')[0], forceNew } })).json;

  it.each([
    ['harbour-code/online', { perkType: 3, code: 'HARB-20' }],
    ['harbour-store/in-store', { codeDisplayType: 1, code: 'tills20' }],
    ['harbour-out/online', { perkType: 3, code: '' }],
    ['harbour-past/online', { error: { code: 'ENDED' } }],
    ['larkfield/in-store', { perkType: 1, codeDisplayType: 1 }],
    ['larkfield-way/online', { perkType: 2 }],
  ])('to %s', async (perk, expected) => {
    expect(await open(perk)).toMatchObject(expected);
  });

  it('gives every member a code of their own, and another one when asked', async () => {
    const first = (await open('larkfield/online')).code;
    const renewed = (await open('larkfield/online', true)).code;
    const codes = [first, renewed, (await open('larkfield/online', false, ben)).code];
    expect(new Set(codes).size).toBe(3);
    expect((await open('larkfield/online')).code).toBe(renewed);
  });

  it('opens offers by their identifier', async () => {
    const ask = async (OfferId: string) =>
      server.ask('POST perks/app/v6.0/offers/access', { token: ada, body: { OfferId } });
    expect((await ask(benefitId('110a'))).json).toMatchObject({ offerType: 1, result: 1, code: 'OFF-1' });
    expect((await ask(benefitId('0101'))).status).toBe(404);
  });
});
