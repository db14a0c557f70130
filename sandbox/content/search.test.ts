import { startTestServer } from '../server/testServer';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.close());

it.each([
  ['tra', { Brands: ['Nordlicht Travel', 'Moorgate Cycles'], More: ['Travel offers', 'Elsewhere'], 'Empty group': [] }],
  ['TESSEL', { Brands: ['Tessel Books'] }],
  ['second hand', { Brands: ['Tweedle & Thorn', 'Rewornly'] }],
  ['lantern', { Brands: [] }],
])('%s finds brands by name, then by category, and none that is disabled', async (term, expected) => {
  const { json } = await server.ask(`GET search/GB/search?q=${encodeURIComponent(term)}&limit=20`);
  const groups = json.data.results.map((group: { displayName: string; items: { title: string }[] }) => [
    group.displayName,
    group.items.map(({ title }) => title),
  ]);
  expect(Object.fromEntries(groups)).toEqual(expected);
});
