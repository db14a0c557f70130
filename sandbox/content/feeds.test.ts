import { startTestServer } from '../server/testServer';
import { partnerId } from '../world/identifiers';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.close());

/** Asks an address from an answer. */
const follow = (address: string) => fetch(address, { headers: { 'qx-source': 'app' } });

async function readAll(feed: string, pageSize: number) {
  const items: string[] = [];
  for (let next: string | null = '1'; next;) {
    const { json } = await server.ask(`GET feeds/GB/feeds/${feed}&pageSize=${pageSize}&pageNumber=${next}`);
    items.push(...json.items);
    next = json.pagination.next;
  }
  return items;
}

it.each([
  ['latest-benefits?filters=cat-travel', 'BENEFIT', 35],
  ['latest-benefits?filters=cat-shoes', 'BENEFIT', 20],
  ['latest-benefits?filters=giveaway', 'BENEFIT', 4],
  ['partners-best-benefit-by-cat?filters=cat-food-drink', 'BENEFIT', 13],
  ['partners-best-benefit-by-cat?filters=cat-bakery', 'BENEFIT', 0],
  ['list-summer?filters=', 'BENEFIT', 25],
  ['list-wish-list-2025?filters=', 'LIST_ITEM', 6],
])('%s holds %s, %i of them, once each over all pages', async (feed, entityType, total) => {
  const { json } = await server.ask(`GET feeds/GB/feeds/${feed}`);
  expect(json).toMatchObject({ entityType, pagination: { pageNumber: 1, totalRecords: total } });
  expect(new Set(await readAll(feed, 6)).size).toBe(total);
});

it('leads from a list to its benefits, but for one that is gone and one whose brand is', async () => {
  const answers = await Promise.all((await readAll('list-summer?filters=', 25)).map(follow));
  expect(answers.flatMap(({ status }, index) => (status === 404 ? [index + 1] : []))).toEqual([7]);

  const twelfth = await answers[11]?.json();
  expect((await server.ask(`GET market/GB/partners/${twelfth.partnerId}`)).status).toBe(404);
});

it('names every item of the wish list by its kind', async () => {
  const answers = await Promise.all((await readAll('list-wish-list-2025?filters=', 6)).map(follow));
  const kinds = await Promise.all(answers.map(async (answer) => (await answer.json()).type));
  expect(kinds.filter((kind) => kind !== 'perk')).toEqual(['offer']);
});

it.each([
  ['also-available-at', partnerId('11'), 200, 3],
  ['also-available-at', partnerId('12'), 200, 1],
  ['similar-brands', partnerId('11'), 200, 10],
  ['similar-brands', partnerId('12'), 200, 0],
  ['similar-brands', partnerId('01'), 404, undefined],
  ['similar-brands', 'harbour', 400, undefined],
])('%s of %s: %i with %s items', async (feed, partner, status, count) => {
  const answer = await server.ask(`GET www/resources/api/GB/feed/${feed}?filters=${partner}&pageSize=10`);
  expect([answer.status, answer.json.items?.length]).toEqual([status, count]);
});

it('shows a hidden benefit in its partner’s list when asked to', async () => {
  const read = async () =>
    (await server.ask(`GET feeds/GB/resolved-feeds/latest-benefits?filters=partner-${partnerId('11')}&pageSize=40`))
      .json.items;
  const before = await read();
  await server.ask('PATCH control/state', { body: { extraBenefits: ['110f'] } });
  const after = await read();
  expect(before.at(-1).type).toBe('competition');
  expect(after.length).toBe(before.length + 1);
});

it.each([
  ['FR', 25, 200, '/FR/fr-FR/perks/'],
  ['NO', 0, 404, undefined],
])('serves %s with %i partners', async (region, count, status, address) => {
  const partners = await server.ask(`GET market/${region}/partners`);
  const benefit = await server.ask(`GET market/${region}/benefits/larkfield/instore`);
  expect([partners.json.length, benefit.status]).toEqual([count, status]);
  if (address) expect(benefit.json.url).toContain(address);
});
