import { selectAndTransformConfig } from './campaignConfig';

// What editors leave empty comes as null.
const emptyFields = { header: { heading: 'Spring', subtitle: null, background: null }, config: { dateSettings: null } };

const config = (pageContent: object[], fields: object = emptyFields) =>
  selectAndTransformConfig({ docs: [{ name: 'spring', ...fields, pageContent }] });

const promo = {
  ...{ blockType: 'fullbleed-promo', targetUrl: 'https://example.org/', backgroundImageUrl: 'a.png' },
  ...{ heading: null, partnerImageUrl: null },
};
const adverts = (colour?: string) => ({
  blockType: 'ad-slot',
  title: 'Top picks',
  adSettings: { placement: 'campaignPages', keywords: null, count: 3 },
  analytics: { placement: 'ads' },
  subtitle: null,
  visualSettings: colour ? { colour } : null,
});
const brands = {
  ...{ blockType: 'save-partners', title: null, subtitle: null, partners: ['a'], analytics: { placement: null } },
  visualSettings: null,
};
const forYou = {
  blockType: 'app-personalised-list-section',
  ...{ title: null, size: null, sectionActionTitle: null, seeAllSize: null, analytics: { placement: null } },
  personalisation: {
    recommendationId: 'for-you',
    ...{ fillWithRandom: null, showToAnonymousUsers: null, bloomreachAnonUserId: null },
  },
  fallback: { type: 'list', title: null, list: null, feed: null, filters: null },
};

it('leaves out a block that can’t be used, and keeps the others with their numbers', () => {
  const { adSettings, ...incomplete } = adverts();
  const content = config([{ blockType: 'faqs' }, incomplete, { blockType: 'of tomorrow' }, adverts(), forYou])?.content;
  expect(content).toMatchObject([
    { type: 'ad-slot', analyticsPlacement: 'spring-ads', props: { uniqueCacheKey: 'campaign-page-section-2' } },
    { type: 'personalised-list', props: { size: 0, fallback: { type: 'list', list: '' } } },
  ]);
});

it.each([
  ['no page', selectAndTransformConfig({ docs: [] })],
  ['a page without a header', config([brands], {})],
])('has nothing to show of %s', (_, shown) => expect(shown).toBeNull());

const WHITE = 'background_default';
const GREEN = '#00AA00';

it.each([
  [
    'a picture hangs below what lies above it',
    [adverts(GREEN), promo, promo, adverts(GREEN)],
    [undefined, GREEN, undefined, GREEN],
  ],
  ['what has no colour has no arc', [adverts(GREEN), forYou, brands, promo], [undefined, WHITE, undefined, undefined]],
])('%s', (_, blocks, arcs) =>
  expect(config(blocks)?.content.map((section) => section.backgroundProps?.leadingArcBackgroundColor)).toEqual(arcs),
);
