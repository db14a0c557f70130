import { startTestServer } from '../server/testServer';

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeAll(async () => {
  server = await startTestServer();
});
afterAll(() => server.close());

const ask = async (collection: string, region: string, more = '') =>
  (await server.ask(`GET cms/api/${collection}?locale=en-GB&where[region.code][contains]=${region}${more}`)).json.docs;

it.each([
  ['campaignPages', 'GB', '', 10],
  ['campaignPages', 'GB', '&limit=50', 12],
  ['campaignPages', 'GB', '&where[name][equals]=last-minute&limit=1', 1],
  ['campaignPages', 'DE', '', 1],
  ['campaignPages', 'NO', '', 0],
  ['app-homescreens', 'DE', '', 0],
  ['app-journeys', 'FR', '&where[identifier.slug][equals]=app-onboarding', 1],
  ['app-journeys', 'FR', '&where[identifier.slug][equals]=other', 0],
])('%s for %s%s: %i', async (collection, region, more, count) => {
  expect(await ask(collection, region, more)).toHaveLength(count);
});

it('fills the region asked for into the home document and the campaigns inside it', async () => {
  const [home] = await ask('app-homescreens', 'FR');
  const spring = home.content.pageContent.find(({ id }: { id?: string }) => id === 'b5').campaignPage;
  expect([home.region.code, spring.region.code, spring.name]).toEqual(['FR', 'FR', 'spring']);
  expect(JSON.stringify(home)).not.toMatch(/\{(region|culture)\}/);
});
