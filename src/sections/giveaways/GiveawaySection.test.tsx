import { fireEvent, render, screen } from '@testing-library/react-native';

import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { GiveawayTag } from '@/cards';
import { type FeedItem, type ItemState, useMemberScopedGiveawayEntryStore } from '@/data';
import { renderScreen } from '@/testing/renderScreen';
import { aBenefit } from '@/testing/services';
import { Image, ThemeProvider } from '@/design-system';

import { GiveawaySection } from './GiveawaySection';
import { GiveawaySectionHome } from './GiveawaySectionHome';

import { listGiveaways, placeholderData } from './listGiveaways';

const giveaway = (number: number, fields: object = {}): FeedItem => ({
  benefit: aBenefit(number, { type: 'competition', ...fields }) as never,
});
const [a, b, c, d] = [1, 2, 3, 4].map((number) => giveaway(number));
const idOf = (item?: FeedItem) => item?.benefit?.id ?? '';

const state = (data: FeedItem | null | undefined, stage = data === undefined ? 'unreachable' : 'there') =>
  ({ data, stage }) as ItemState<FeedItem | null>;

it.each([
  ['those to enter come first, each once', [b, c, d], [state(a), state(b)], [c, d, a, b]],
  ['an entry keeps its place while it loads', [c], [state(undefined, 'loading'), state(b)], [c, placeholderData, b]],
  ['one that is gone or can not be had leaves', [c], [state(null), state(undefined)], [c]],
  ['a feed that is loading keeps its places', [placeholderData, c], [], [placeholderData, c]],
])('%s', (_, feed, entered, shown) => {
  expect(
    listGiveaways(
      feed.map((item) => state(item)),
      entered,
      [idOf(a), idOf(b)],
    ),
  ).toEqual(shown);
});

it.each([
  ['to enter', 1, false, 'Enter now'],
  ['entered', 1, true, '24 hours'],
  ['over, entered', -1, true, 'Did you win?'],
  ['over, missed', -1, false, null],
  ['without a date', NaN, true, null],
])('tags a giveaway: %s', (_, days, isEntered, text) => {
  const endDate = Number.isNaN(days) ? undefined : new Date(Date.now() + days * 86_400_000 + 500).toISOString();
  useMemberScopedGiveawayEntryStore.setState({ entries: ['another', isEntered ? 'win' : 'third'] });
  render(<GiveawayTag benefit={{ id: 'win', endDate }} />, { wrapper: ThemeProvider });
  if (text) expect(screen.getByText(text)).toBeTruthy();
  else expect(screen.toJSON()).toBeNull();
});

it.each(['vertical', 'horizontal'] as const)(
  'opens a giveaway from its %s card, and none that is loading',
  async (way) => {
    const [onPress, onOpen] = [jest.fn(), jest.fn()];
    const giveaways = [placeholderData, giveaway(5, { defaultImageUrl: 'prize' })];
    await renderScreen(<GiveawaySection cardOrientation={way} {...{ giveaways, onPress, onOpen }} />);
    const pictures = screen.UNSAFE_getAllByType(Image).flatMap(({ props }) => props.source ?? []);
    expect(pictures).toContainEqual(expect.objectContaining({ uri: 'prize' }));
    giveaways.forEach((item, index) => {
      fireEvent.press(screen.getByTestId(`home-giveaway-card-${index}`));
      expect(onPress).toHaveBeenLastCalledWith({ type: 'content', item, index });
    });
    expect(onOpen.mock.calls).toEqual([[{ pathname: '/giveaways/[id]', params: { id: idOf(giveaways[1]) } }]]);
  },
);

const address = (item?: FeedItem) => `GB/benefits/${idOf(item)}`;
const feedOf = (...items: (FeedItem | undefined)[]) => ({
  entityType: 'BENEFIT',
  items: items.map((item) => `${MARKETPLACE_CONTENT_API_BASE_URL}/${address(item)}`),
  pagination: { pageNumber: 1, totalPages: 1, totalRecords: items.length },
});

it('lists on the home tab what the feed and the member have', async () => {
  const own = idOf(a);
  const answers = {
    'GET feeds/GB/feeds/latest-benefits': ({ params }: { params?: { filters?: string } }) =>
      params?.filters === 'giveaway' ? feedOf(b, c, d) : 404,
    ...Object.fromEntries([a, b, c].map((item) => [`GET market/${address(item)}`, item?.benefit])),
    [`GET market/${address(d)}`]: 500,
  };
  useMemberScopedGiveawayEntryStore.setState({ entries: [own] });
  await renderScreen(<GiveawaySectionHome onOpen={jest.fn()} />, { answers });
  expect(screen.getByText('Giveaways')).toBeTruthy();
  expect(screen.getAllByText(/^Benefit/).map(({ props }) => props.children)).toEqual([
    'Benefit 2',
    'Benefit 3',
    'Benefit 1',
  ]);
});

it.each([
  ['says that there are none', 404, [], 1],
  ['says nothing when it can’t know', 500, [], 0],
  ['says nothing while the one that the member has entered can’t be had', 404, [idOf(d)], 0],
])('%s', async (_, feed, entries, notices) => {
  useMemberScopedGiveawayEntryStore.setState({ entries });
  await renderScreen(<GiveawaySectionHome onOpen={jest.fn()} />, {
    answers: { 'GET feeds/GB/feeds/latest-benefits': feed, [`GET market/${address(d)}`]: 500 },
  });
  expect(screen.queryAllByText(/no giveaways running/)).toHaveLength(notices);
});
