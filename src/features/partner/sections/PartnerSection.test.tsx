import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { RefreshControl, ScrollView } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';

import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { openRoute, settleRoute } from '@/testing/openRoute';
import { aBenefit, aPartner, requests, uuid } from '@/testing/services';
import { useAuthStore } from '@/member';
import { steer } from '@/platform/stand-in';

import { PartnerLayout } from '../PartnerLayout';
import { PartnerScreen } from '../PartnerScreen';

const pictures = (of: string) => ({ logo: `http://pictures/logo of ${of}`, header: `http://pictures/shop of ${of}` });
const QUILL = aPartner(1, {
  ...{ displayName: 'Quill', customerLevel: 4, ...pictures('Quill'), description: 'Pens since 1901' },
  partnerRelations: { displaySimilarTo: true, displayAvailableAt: true },
});
const INKWELL = aPartner(2, { displayName: 'Inkwell', ...pictures('Inkwell') });

const BRAND = `GET market/GB/partners/${QUILL.id}`;
const OFFERS = 'GET feeds/GB/resolved-feeds/latest-benefits';
const AVAILABLE_AT = 'GET www/resources/api/GB/feed/also-available-at';
const SIMILAR = 'GET www/resources/api/GB/feed/similar-brands';
const recordOf = (benefit: number) => `GET market/GB/benefits/${uuid('e', benefit)}`;

const offer = (number: number, fields: object) =>
  aBenefit(number, { defaultImageUrl: `http://pictures/benefit ${number}`, ...fields });
const ofQuill = (number: number, fields: object = {}) => offer(number, { partnerId: QUILL.id, ...fields });
const ofInkwell = (number: number) => offer(number, { partnerId: INKWELL.id, content: { isBoosted: true } });
const feedOf = (...benefits: number[]) => ({
  entityType: 'BENEFIT',
  items: benefits.map((number) => `${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', number)}`),
  pagination: { next: null, pageNumber: 1, totalPages: 1, totalRecords: benefits.length },
});
/** The service refuses to tell without the brand. */
const nearQuill =
  (...benefits: number[]) =>
  ({ params }: { params?: { filters?: string } }) =>
    params?.filters === QUILL.id ? feedOf(...benefits) : 400;

const world = {
  [BRAND]: QUILL,
  [`GET market/GB/partners/${INKWELL.id}`]: INKWELL,
  [OFFERS]: { items: [ofQuill(1, { content: { perkExclusivityType: 'Student' } }), ofQuill(2)] },
  [AVAILABLE_AT]: nearQuill(4, 5, 6),
  [SIMILAR]: nearQuill(7),
  ...Object.fromEntries([4, 5, 6, 7].map((number) => [recordOf(number), ofInkwell(number)])),
  'GET cms/api/custom-benefit-actions': { docs: [] },
};

const showOthers = (isOn: boolean) =>
  steer({ flags: { 'partner-available-at': isOn, 'partner-similar-brands': isOn } });

beforeEach(() => {
  steer({ flags: { 'partner-offers-grouping': true, 'partner-petition-form': true } });
  showOthers(false);
  useAuthStore.setState({ userMemberTargets: 'student' });
});

const area = { 'partners/_layout': PartnerLayout, 'partners/[id]/view': PartnerScreen };
const open = (answers: Parameters<typeof openRoute>[2] = {}, query = '') =>
  openRoute(area, `/partners/${QUILL.id}/view${query}`, { ...world, ...answers });

type Drawn = ReactTestRendererJSON | string;
const wordsOf = (node: Drawn): string =>
  typeof node === 'string' ? node : (node.children ?? []).map(wordsOf).join('');

/** What the page shows, from its top: a text a line, and pictures by what they show. */
function linesOf(node: Drawn): string[] {
  if (typeof node === 'string') return [node];
  if (node.props['aria-hidden']) return [];
  if (node.type === 'Text') return [wordsOf(node)];
  const sources: { uri?: string }[] = [node.props.source ?? []].flat();
  const pictures = sources.flatMap(({ uri }) => (uri ? `(${uri.split('/').at(-1)})` : []));
  return [...pictures, ...(node.children ?? []).flatMap(linesOf)];
}
const shown = () => [screen.toJSON() ?? []].flat().flatMap(linesOf).filter(Boolean);

it('shows a brand with all that belongs to it', async () => {
  showOthers(true);
  const giveaway = ofQuill(3, { type: 'competition' });
  const app = await open({ [OFFERS]: { items: [...world[OFFERS].items, giveaway] }, [recordOf(3)]: giveaway });
  expect(shown()).toEqual([
    '(shop of Quill)', // reflected in the header
    ...['(shop of Quill)', '(logo of Quill)', 'Quill'],
    ...['Student offers from Quill', '(benefit 1)', 'Online', 'Benefit 1'],
    ...['Quill offers for everyone', '(benefit 2)', 'Online', 'Benefit 2'],
    ...['Giveaways from Quill', '(benefit 3)', 'Benefit 3'],
    'Quill is also available at',
    ...['(benefit 4)', 'Boosted', '(logo of Inkwell)', 'Benefit 4'],
    ...['(benefit 5)', '(logo of Inkwell)', 'Inkwell', 'Benefit 5', 'Boosted'],
    ...['(benefit 6)', '(logo of Inkwell)', 'Inkwell', 'Benefit 6', 'Boosted'],
    ...['Similar brands', '(logo of Inkwell)', 'Inkwell', 'Benefit 7'],
    ...['(logo of Quill)', 'About Quill', 'Pens since 1901'],
  ]);
  expect(requests.filter((request) => [AVAILABLE_AT, SIMILAR].includes(request))).toHaveLength(2);
  fireEvent.press(screen.getByText('Benefit 3'));
  await settleRoute();
  expect(app.getPathname()).toBe(`/giveaways/${giveaway.id}`);
  act(() => router.back());
  await settleRoute();
  expect(app.getPathname()).toBe(`/partners/${QUILL.id}/view`);
});

it.each([
  ['the app', false, QUILL],
  ['the brand', true, { ...QUILL, partnerRelations: {} }],
])('shows no other brands where %s doesn’t want them', async (_, isOn, brand) => {
  showOthers(isOn);
  await open({ [BRAND]: brand });
  expect(shown()).toContain('Benefit 1');
  expect(requests).not.toContain(AVAILABLE_AT);
  expect(requests).not.toContain(SIMILAR);
  expect(shown()).not.toContain('Similar brands');
});

it('opens the one place where the brand is available too, and nothing where a card is still empty', async () => {
  showOthers(true);
  const app = await open({ [AVAILABLE_AT]: nearQuill(4), [recordOf(7)]: () => new Promise<never>(() => {}) });
  fireEvent.press(screen.getByTestId('similar-brand-card'));
  await settleRoute();
  expect(app.getPathname()).toBe(`/partners/${QUILL.id}/view`);
  fireEvent(screen.getByRole('button', { name: 'Benefit 4' }), 'click');
  await settleRoute();
  expect(app.getPathname()).toBe(`/partners/${INKWELL.id}/view`);
  expect(shown()).not.toContain('About Inkwell'); // nothing is known
});

it('names offers after the graduates who see them', async () => {
  useAuthStore.setState({ userMemberTargets: 'graduate' });
  await open();
  expect(shown()).toContain('Graduate offers from Quill');
});

it.each([
  ['lets students ask', 'student', true],
  ['spares graduates the question', 'graduate', false],
] as const)('%s for offers to students, by the brand’s name', async (_, userMemberTargets, isAsked) => {
  useAuthStore.setState({ userMemberTargets });
  await open({ [OFFERS]: { items: [] }, [`GET saved/petition-count/GB/${QUILL.id}`]: { total: 1234 } });
  const ask = ['Would you like to see student offers from Quill on Quorvex?', 'Request student offer', '1,234'];
  expect(shown().filter((line) => ask.includes(line))).toEqual(isAsked ? ask : []);
});

it('says that a smaller brand has no offers now', async () => {
  await open({ [BRAND]: { ...QUILL, customerLevel: 1 }, [OFFERS]: { items: [] } });
  expect(shown()).toContain('Stay tuned for new offers from Quill');
});

it('asks again for all that it shows when the member pulls it down', async () => {
  const content = { perkExclusivityType: 'Student' };
  let answer: object = ofQuill(8, { content });
  await open({ [recordOf(8)]: () => answer }, `?benefitId=${uuid('e', 8)}`);
  requests.length = 0;
  let arrive = () => {};
  answer = new Promise(
    (resolve) => (arrive = () => resolve(ofQuill(8, { content, displayName: 'Benefit 8, now better' }))),
  );
  const pulled = () => screen.UNSAFE_getByType(RefreshControl).props;
  act(() => pulled().onRefresh());
  await settleRoute();
  expect(requests).toEqual([BRAND, OFFERS, recordOf(8)]);
  expect(pulled().refreshing).toBe(true);
  arrive();
  await settleRoute();
  expect(pulled().refreshing).toBe(false);
  expect(shown().filter((line) => /^Benefit|offers/.test(line))).toEqual([
    ...['Student offers from Quill', 'Benefit 1', 'Benefit 8, now better'],
    ...['Quill offers for everyone', 'Benefit 2'],
  ]);
});

it.each([
  ['at the top', 0, 1],
  ['over the cover', 100, 1],
  ['further down', 300, 2],
])('%s, the brand’s name and the way back are in view', async (_, y, names) => {
  const app = await open();
  fireEvent(screen.getByTestId('partner-title'), 'layout', { nativeEvent: { layout: { y: 200 } } });
  fireEvent.scroll(screen.UNSAFE_getAllByType(ScrollView)[0]!, {
    nativeEvent: {
      ...{ contentOffset: { x: 0, y }, contentSize: { width: 400, height: 2000 } },
      layoutMeasurement: { width: 400, height: 900 },
    },
  });
  expect(shown().filter((line) => line === 'Quill')).toHaveLength(names);
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  await settleRoute();
  expect(app.getPathname()).toBe('/');
});

/** For letters of twice the size, as the test kit has them. */
const LINE_HEIGHT = 40;

it.each([
  ['lets the member read on in a long text', 3, ['Read more', 'Read less', 'Read more']],
  ['shows all of a short text', 2, []],
])('%s about the brand', async (_, lines, labels) => {
  await open();
  const [whole, text] = screen.getAllByText('Pens since 1901', { includeHiddenElements: true });
  act(() => whole!.props.onLayout({ nativeEvent: { layout: { height: lines * LINE_HEIGHT } } }));
  expect(screen.queryAllByText(/^Read/)).toHaveLength(labels.length && 1);
  for (const label of labels) {
    expect(text!.props.numberOfLines).toBe(label === 'Read more' ? 2 : undefined);
    fireEvent.press(screen.getByText(label));
  }
});
