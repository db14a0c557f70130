import { CampaignPageSchema } from '@/data';

import { AppHomeScreenSchema } from './appHomeScreenSchema';

const common = { id: 'd1', region: 'r1', updatedAt: '', createdAt: '', _status: null };

const campaign = (...pageContent: object[]) => ({
  ...common,
  internalName: 'Spring 25',
  displayName: 'Spring',
  name: 'spring',
  header: { heading: 'Spring', subtitle: '', background: { image: null, colour: '#004B32' } },
  seo: { pageTitle: 'Spring', metaDescription: '' },
  config: { dateSettings: null },
  pageContent,
});

const home = (...pageContent: unknown[]) => ({ ...common, screenName: 'home', name: null, content: { pageContent } });

const hub = (fields: object) => ({
  id: 'b1',
  blockType: 'app-disrupter-hub-section',
  title: 'Summer',
  destination: 'https://example.org/',
  colour: null,
  includeInQuickLinks: true,
  image: null,
  ...fields,
});
const campaignHub = (campaignPage: object) => hub({ blockType: 'app-campaign-hub-section', campaignPage });
const placements = {
  id: 'b2',
  blockType: 'app-placement-section',
  placement: 'topposts',
  keywords: '',
  count: 4,
  title: '',
};
const advert = (placement: string) => ({
  id: 'c1',
  blockType: 'ad-slot',
  title: 'Top',
  subtitle: null,
  adSettings: { placement, keywords: '', count: 3 },
  analytics: { placement: 'ads' },
  visualSettings: { icon: null, colour: null, uiType: 'post' },
});
const faqs = (...faq: object[]) => ({ id: 'c2', blockType: 'faqs', variant: 'x', faq });
const question = { question: [{ text: 'Why?' }], answer: [], tracking: null, id: null };

it.each([
  ['an absolute link', hub({}), true],
  ['a link without a scheme', hub({ destination: '//example.org' }), true],
  ['a relative link', hub({ destination: '../lists' }), true],
  ['a bare word as link', hub({ destination: 'lists' }), false],
  ['a rooted path as link', hub({ destination: '/lists' }), false],
  ['no link', hub({ destination: null }), false],
  ['a colour in small letters', hub({ colour: '#00ffaa' }), true],
  ['a colour of five digits', hub({ colour: '#00ffa' }), false],
  ['a colour name', hub({ colour: 'red' }), false],
  ['an empty title that has to be there', placements, true],
  ['no title', { ...placements, title: undefined }, false],
  ['no identifier', { ...placements, id: undefined }, false],
  ['no identifier where none is needed', { blockType: 'bloomreach-content-block', text: 'home' }, true],
  ['an unknown kind', { ...placements, blockType: 'hologram' }, false],
  ['something else', 'text', false],
  ['a campaign', campaignHub(campaign()), true],
  ['a campaign without background', campaignHub({ ...campaign(), header: { heading: '', subtitle: '' } }), false],
])('a home block with %s', (_, block, isKept) => {
  const { data } = AppHomeScreenSchema.safeParse(home(hub({ id: 'before' }), block, hub({ id: 'after' })));
  const kinds = data?.content.pageContent?.map((block) => ('id' in block ? block.id : block.blockType));
  expect(kinds).toHaveLength(isKept ? 3 : 2);
  expect([kinds?.at(0), kinds?.at(-1)]).toEqual(['before', 'after']);
});

it.each([
  ['without its status', { ...home(), _status: undefined }, false],
  ['without a name field', { ...home(), name: undefined }, false],
  ['without blocks', { ...home(), content: { pageContent: null } }, true],
  ['whose blocks are no list', { ...home(), content: { pageContent: {} } }, false],
  ['that is nothing', undefined, false],
])('a home document %s', (_, document, isGood) => expect(AppHomeScreenSchema.safeParse(document).success).toBe(isGood));

it('keeps further fields of a document and drops those of a block', () => {
  const { data } = AppHomeScreenSchema.safeParse({ ...home(hub({ title: '', extra: 1 })), extra: 1 });
  expect(data).toHaveProperty('extra', 1);
  expect(data?.content.pageContent).toEqual([hub({ title: null })]);
});

it.each([
  ['an advert', advert('campaignPages'), 1],
  ['an advert of another place', advert('topposts'), 0],
  ['questions', faqs(question), 1],
  ['one question that is no rich text', faqs(question, { ...question, question: 'Why?' }), 0],
  ['brands', { id: 'c3', blockType: 'partners-block', analytics: { placement: '' }, partners: 0, _partners: [] }, 1],
  ['no brands', { id: 'c3', blockType: 'partners-block', analytics: { placement: '' }, _partners: [] }, 0],
])('a campaign page with %s', (_, block, kept) =>
  expect(CampaignPageSchema.parse(campaign(block)).pageContent).toHaveLength(kept),
);
