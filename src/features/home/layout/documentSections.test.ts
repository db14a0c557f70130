import { isCampaignLive } from '@/sections';

import { type AllowedSections, selectAndTransformRemoteConfig } from './documentSections';

const NOW = '2026-03-10T12:00:00.000Z';
beforeAll(() => jest.useFakeTimers({ now: new Date(NOW) }));
afterAll(() => jest.useRealTimers());

const common = { id: 'b', blockName: null };
const documentFields = { id: 'd', region: 'GB', updatedAt: '', createdAt: '', _status: null };

const home = (...pageContent: object[]) => ({
  docs: [{ ...documentFields, screenName: 'home', name: null, content: { pageContent } }],
});

const campaign = (title: string, endDate: string | null, fields: object = {}) => ({
  ...common,
  blockType: 'app-campaign-hub-section',
  title,
  colour: null,
  includeInQuickLinks: true,
  image: null,
  campaignPage: {
    ...documentFields,
    internalName: '',
    displayName: '',
    name: 'spring',
    header: { heading: '', subtitle: null, background: { image: null, colour: null } },
    pageContent: null,
    seo: { pageTitle: '', metaDescription: '' },
    config: { dateSettings: { startDate: null, endDate } },
  },
  ...fields,
});

const quickLinks = { ...common, blockType: 'app-category-quick-links' };
const giveaways = { ...common, blockType: 'app-giveaway-section', title: null };
const adverts = { ...common, blockType: 'app-promo-carousel-block', placement: 'highlights', keywords: 'k', count: 6 };
const list = (name: string) => ({ ...common, blockType: 'app-perk-list-section', title: '', list: name });
const announcement = (destination: string) => ({
  ...common,
  blockType: 'app-disrupter-hub-section',
  title: 'News',
  destination,
  colour: null,
  includeInQuickLinks: false,
  image: null,
});

const nothing: AllowedSections = { giveaway: false, placements: false, 'lifecycle-management': false };
const sectionsOf = (blocks: object[], allowed = nothing) =>
  selectAndTransformRemoteConfig(home(...blocks), allowed) ?? [];

it.each([
  ['no document', { docs: [] }, null],
  ['a document without a name', { docs: [{ ...documentFields, content: { pageContent: [quickLinks] } }] }, null],
  ['a document whose blocks are all refused', home(giveaways, { blockType: 'of tomorrow' }), []],
  [
    'a document with a place for the marketing platform',
    home({ ...common, blockType: 'bloomreach-content-block', text: 'top-of-home' }),
    [expect.objectContaining({ props: { placeholderId: 'top-of-home' } })],
  ],
])('%s', (_, answer, sections) => expect(selectAndTransformRemoteConfig(answer, nothing)).toEqual(sections));

it('numbers the adverts by the blocks that the member may see', () => {
  const keyOf = (allowed?: AllowedSections) => sectionsOf([giveaways, adverts], allowed).at(-1)?.props;
  expect(keyOf()).toMatchObject({ uniqueCacheKey: 'home-promo-section-0' });
  expect(keyOf({ ...nothing, giveaway: true })).toMatchObject({ uniqueCacheKey: 'home-promo-section-1' });
});

it('keeps adverts apart that ask for the same', () => {
  const row = { ...adverts, blockType: 'app-placement-section', title: 'Discover' };
  const sections = sectionsOf([adverts, row, adverts, row], { ...nothing, placements: true });
  const keys = sections.map(({ props }) => 'uniqueCacheKey' in props && props.uniqueCacheKey);
  expect(new Set(keys).size).toBe(4);
});

it('names campaigns among the quick links while they are on, wherever they stand', () => {
  const colour = '#004B32';
  const [links, section, ...others] = sectionsOf([
    quickLinks,
    campaign('Over', '2026-03-09T00:00:00.000Z'),
    campaign('Spring & co', null, { colour }),
    announcement('https://example.org/'), // keeps out of them
  ]);
  const destination = '/campaigns/spring?title=Spring%20%26%20co&color=%23004B32';
  expect(section?.props).toMatchObject({ destination });
  expect(others).toHaveLength(1);
  expect(links?.props).toEqual({
    additionalPills: [expect.objectContaining({ displayName: 'Spring & co', destination })],
  });
  expect(section?.backgroundProps).toMatchObject({ backgroundColor: colour });
});

it.each([
  ['list-summer', 'summer'],
  ['summer', 'summer'],
  ['wish-list-2025', 'wish-list-2025'],
])('finds the list "%s"', (name, listName) =>
  expect(sectionsOf([list(name)])[0]?.props).toEqual({ title: undefined, listName }),
);

it.each([
  ['the not-found screen from a link that no screen knows', announcement('mailto:a@b.c'), '/+not-found'],
  [
    'a web page under its title',
    announcement('https://example.org/'),
    expect.objectContaining({ params: expect.objectContaining({ title: 'News' }) }),
  ],
  ['a campaign without a title', campaign('', null, { title: null }), '/campaigns/spring?title=&color='],
])('leads to %s', (_, block, destination) => expect(sectionsOf([block])[0]?.props).toMatchObject({ destination }));

it('names an announcement without a title after what it opens', () => {
  const { campaignPage } = campaign('', null);
  const sections = sectionsOf([
    quickLinks,
    campaign('', null, { campaignPage: { ...campaignPage, displayName: 'Spring savings' } }),
    { ...announcement('https://www.quorvex.localhost/GB/en-GB/lists/summer-sale?page=1'), title: null },
  ]);
  expect(sections.slice(1).map(({ props }) => 'name' in props && props.name)).toEqual([
    'Spring savings',
    'summer sale',
  ]);
  expect(sections[0]?.props).toMatchObject({ additionalPills: [{ displayName: 'Spring savings' }] });
});

it.each([
  [undefined, undefined, true],
  [NOW, NOW, true],
  ['2026-03-10T12:00:01.000Z', null, false],
  [null, '2026-03-10T11:59:59.000Z', false],
  ['soon', 'later', true],
])('a campaign from %s to %s is on: %s', (start, end, isLive) => expect(isCampaignLive(start, end)).toBe(isLive));
