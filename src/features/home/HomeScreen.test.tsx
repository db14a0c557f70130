import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { router, useIsFocused } from 'expo-router';
import type { ReactTestInstance } from 'react-test-renderer';
import { BackHandler, ScrollView } from 'react-native';
import { GestureDetector, type TapGesture } from 'react-native-gesture-handler';

import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { type World, renderScreen, settle } from '@/testing/renderScreen';
import { aBenefit, aPartner, requests, sent, uuid } from '@/testing/services';
import { List } from '@/design-system';
import { hrefToPath } from '@/links';
import { useMemberScopedGraduatedModalStore } from '@/member';
import { queryClient } from '@/network';
import { happen, steer } from '@/platform/stand-in';
import { segment, usePrivacyStore, useSystemStore } from '@/reporting';

import { HomeScreen } from './HomeScreen';

let chooseTab = () => {};

// The tab keeps the focus: the router's own test kit would take the flags of the list's rows away.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useNavigation: () => ({ addListener: (_: 'tabPress', listener: () => void) => void (chooseTab = listener) }),
  useIsFocused: jest.fn(() => true),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const common = { id: 'b', blockName: null };
const list = { ...common, blockType: 'app-perk-list-section', title: 'Summer', list: 'summer' };
const adverts = { ...common, blockType: 'app-promo-carousel-block', placement: 'topposts', keywords: 'k', count: 3 };
const row = { ...adverts, blockType: 'app-placement-section', placement: 'highlights', title: 'Discover' };
const banner = { ...common, blockType: 'app-lifecycle-management-section', title: null };
const forYou = {
  ...common,
  blockType: 'app-personalised-list-section',
  title: 'For you',
  size: 2,
  personalisation: { recommendationId: 'for-you', fillWithRandom: true, showToAnonymousUsers: null },
  fallback: { title: 'Popular', type: 'list', list: 'list-summer', feed: null, filters: null },
  analytics: { placement: 'home' },
  sectionActionTitle: 'More',
};

const travel = {
  ...{ ...common, blockType: 'app-hub-feed-section', title: 'Travel', feed: 'summer', filters: 'travel' },
  ...{ personalised: false, personalisation: { recommendationId: null, fillWithRandom: false } },
};

const leaderboard = (title: string, bloomreachAnonUserId: string | null) => ({
  blockType: 'leaderboard',
  title,
  source: { type: 'bloomreach-anon', recommendationId: 'top', bloomreachAnonUserId },
  section: { variant: 'rail', size: 1, backgroundColour: null },
  list: { size: 10, headerColour: null },
});

const home = (...pageContent: object[]) => ({
  docs: [
    {
      ...{ id: 'd', region: 'GB', updatedAt: '', createdAt: '', _status: null },
      ...{ screenName: 'home', name: null, content: { pageContent } },
    },
  ],
});

const category = {
  id: uuid('d', 1),
  isEnabled: true,
  name: 'travel',
  displayName: 'Travel',
  parentCategoryId: null,
  order: 1,
};

const feedOf = (...benefits: number[]) => ({
  entityType: 'BENEFIT',
  items: benefits.map((number) => `${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', number)}`),
  pagination: { pageNumber: 1, totalPages: 1, totalRecords: benefits.length },
});

/** The list "summer" holds benefit 1 of a brand and benefit 2, whose brand is gone. */
const world = {
  'GET account/account/member': { id: 'visitor', state: 'Anon' },
  'GET market/GB/categories/v2': [category],
  [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
  'GET feeds/GB/feeds/list-summer': feedOf(1, 2),
  ...Object.fromEntries([1, 2, 3].map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, aBenefit(number)])),
  'GET recs/recommendations': [{ Id: uuid('e', 3) }],
  'GET content/posts/home-feed': { posts: [] },
};

const open = (answers: World['answers'], more?: Omit<World, 'answers'>) =>
  renderScreen(<HomeScreen />, { answers: { ...world, ...answers }, ...more });

const placeOf = (section: string) => Number(section.split('-').at(-1));

/** In the order in which they stand: the list draws them in any. */
const sections = () =>
  screen
    .getAllByTestId(/^home-section-/)
    .map(({ props }) => props.testID.slice(13))
    .sort((one, other) => placeOf(one) - placeOf(other));

/** What a section shows and says: its texts, the addresses of its pictures, and the labels of both and of hearts. */
function contentOf(section: string) {
  const seen: string[] = [];
  const read = (node: ReactTestInstance | string) => {
    if (typeof node === 'string') return void seen.push(node);
    const { source, accessibilityLabel } = node.props;
    if (typeof node.type === 'string') seen.push(...[source?.[0]?.uri, accessibilityLabel].filter(Boolean));
    node.children.forEach(read);
  };
  read(screen.getByTestId(`home-section-${section}`));
  return seen.join(', ');
}

async function press(testID: string, held = 0) {
  trackEvent.mockClear();
  fireEvent.press(screen.getByTestId(testID));
  await settle(held);
  return trackEvent.mock.calls.map(([event]) => event).filter(({ eventName }) => eventName === 'Content Interaction');
}

it.each([
  [
    'the editors’ layout, without what isn’t switched on',
    { 'GET cms/api/app-homescreens': home({ ...common, blockType: 'app-giveaway-section', title: null }, row, list) },
    ['perk-0'],
    0,
  ],
  ['one by categories', { 'GET cms/api/app-homescreens': 500 }, ['promo-0', 'quick-links-1', 'hub-2'], 0],
  [
    'something even in a dead spot',
    { 'GET cms/api/app-homescreens': 500, 'GET market/GB/categories/v2': 500 },
    ['promo-0', 'quick-links-1'],
    1,
  ],
])('shows %s', async (_, answers, shown, complaints) => {
  jest.useFakeTimers({ advanceTimers: true });
  await open(answers);
  expect(sections()).toEqual(shown);
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(screen.queryAllByText('Try again')).toHaveLength(complaints);
  jest.useRealTimers();
});

it('waits beneath a screen that a link has opened, stays as it is beneath later ones, and closes the app on back', async () => {
  const exitApp = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  jest.spyOn(router, 'canDismiss').mockReturnValue(false);
  const focus = async (isFocused: boolean) => {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    screen.rerender(<HomeScreen />);
    await settle();
  };
  jest.mocked(useIsFocused).mockReturnValue(false);
  await open({ 'GET cms/api/app-homescreens': home(list) });
  expect(requests).toEqual([]);
  await focus(true);
  const tile = screen.getByTestId('home-perk-card-0');
  listen.mock.calls.forEach(([, goBack]) => goBack({} as never));
  expect(exitApp).toHaveBeenCalledTimes(1);
  await focus(false);
  await focus(true);
  expect(screen.getByTestId('home-perk-card-0') === tile).toBe(true);
});

it('shows the layout by categories only while the editors’ keeps it waiting', async () => {
  let arrive = () => {};
  const late = new Promise<void>((resolve) => (arrive = resolve));
  await open({ 'GET cms/api/app-homescreens': () => late.then(() => home(list)) }, { held: 1 });
  expect(sections()).toEqual(['promo-0', 'quick-links-1']);
  expect(await screen.findByTestId('home-section-hub-2')).toBeTruthy();
  arrive();
  await settle();
  expect(sections()).toEqual(['perk-0']);
});

it('opens a benefit at its brand, reports one without a brand, and does nothing while one loads', async () => {
  let arrive = () => {};
  const late = new Promise<void>((resolve) => (arrive = resolve));
  const feed = world['GET feeds/GB/feeds/list-summer'];
  await open(
    {
      'GET cms/api/app-homescreens': home(adverts, list),
      'GET feeds/GB/feeds/list-summer': () => late.then(() => feed),
    },
    { held: 1 },
  );
  expect(await press('home-perk-card-0', 1)).toEqual([]);

  arrive();
  await settle();
  expect(await press('home-perk-card-1')).toMatchObject([
    { position: '1,1', placement: 'summer', linkDestination: `/partners//view?benefitId=${uuid('e', 2)}` },
  ]);
  expect(push).not.toHaveBeenCalled();

  await press('home-perk-card-0');
  const params = { id: uuid('a', 1), benefitId: uuid('e', 1) };
  expect(push).toHaveBeenCalledWith({ pathname: '/partners/[id]/view', params });
});

it('recommends only while the member allows it, and names them to nobody before', async () => {
  const allow = (bloomReach: boolean) =>
    usePrivacyStore.setState(({ consentStatuses }) => ({ consentStatuses: { ...consentStatuses, bloomReach } }));
  allow(false);
  const forAll = leaderboard('Best for all', uuid('c', 1));
  // A section for visitors too doesn't overrule a member who has refused.
  const personalisation = { ...forYou.personalisation, showToAnonymousUsers: true };
  const yourTravel = { ...travel, personalised: true, personalisation };
  const forAda = { ...forYou, personalisation };
  await open(
    {
      'GET cms/api/app-homescreens': home(yourTravel, forAda, leaderboard('Your best', null), forAll),
      'GET feeds/GB/feeds/summer': feedOf(1),
      'GET recs/recommendations': [{ Id: uuid('e', 3) }, { Id: uuid('e', 2) }],
      [`GET market/GB/partners/${uuid('a', 3)}`]: aPartner(3),
    },
    { member: 'ada' },
  );
  const titles = () => ['For you', 'Popular', 'Your best', 'Best for all'].filter((title) => screen.queryByText(title));
  const expectHero = (name: string) => expect(screen.getByTestId('home-hub-promo-card-0')).toHaveTextContent(name);
  const isNamed = () => sent.some(({ params }) => params?.memberId === 'id-ada');
  expect([isNamed(), titles()]).toEqual([false, ['Popular', 'Best for all']]);
  expectHero('Benefit 1');

  await act(async () => allow(true));
  await settle();
  expect([isNamed(), titles()]).toEqual([true, ['For you', 'Your best', 'Best for all']]);
  expectHero('Benefit 3');

  await act(async () => allow(false));
  expect(titles()).toEqual(['Popular', 'Best for all']);
  expectHero('Benefit 1');
  expect(screen.getByTestId('home-personalised-list-card-0')).toHaveTextContent('Brand 1Benefit 1');

  expect(contentOf('leaderboard-3')).toMatch(/^Best for all, .*Benefit 3, #1, .*Benefit 2, #2$/);
  fireEvent.press(within(screen.getByTestId('home-section-leaderboard-3')).getByText('Benefit 3'));
  expect(hrefToPath(push.mock.lastCall![0])).toBe(`/partners/${uuid('a', 3)}/view?benefitId=${uuid('e', 3)}`);
});

it('recommends to visitors where editors say so, else shows what they name for the others', async () => {
  usePrivacyStore.setState(({ consentStatuses }) => ({ consentStatuses: { ...consentStatuses, bloomReach: true } }));
  const everybody = { showToAnonymousUsers: true, bloomreachAnonUserId: uuid('c', 1) };
  const forVisitors = { ...forYou, personalisation: { ...forYou.personalisation, ...everybody } };
  const forNewcomers = {
    ...forVisitors,
    personalisation: { ...forVisitors.personalisation, recommendationId: 'none' },
  };
  const fallback = { title: 'New trips', type: 'feed', list: null, feed: 'latest-benefits', filters: 'travel' };
  const hub = {
    ...travel,
    personalised: true,
    personalisation: { ...everybody, recommendationId: 'few', fillWithRandom: true },
  };
  await open({
    'GET cms/api/app-homescreens': home(forVisitors, { ...forYou, fallback }, hub, forNewcomers),
    'GET feeds/GB/feeds/latest-benefits': ({ params }) => feedOf(params.filters === 'travel' ? 1 : 2),
    'GET feeds/GB/feeds/summer': feedOf(1, 2),
    'GET recs/recommendations': ({ params }) => (params.recommendationId === 'none' ? [] : [{ Id: uuid('e', 3) }]),
  });
  expect(sections().map(contentOf)).toEqual([
    'For you, More, Benefit 3, Save, Benefit 3',
    'New trips, Brand 1, Benefit 1, Save, Benefit 1',
    'Travel, See all, Benefit 1, Brand 1, Benefit 1, Save, Benefit 1, Benefit 2, Save, Benefit 2', // one recommendation is too few for a hub
    'For you, Brand 1, Benefit 1, Save, Benefit 1, Benefit 2, Save, Benefit 2',
  ]);
});

it('leaves out what has nothing to show, title and all', async () => {
  steer({ flags: { placements: true } });
  const board = leaderboard('Top', uuid('c', 1));
  await open({
    'GET cms/api/app-homescreens': home(adverts, list, travel, row, forYou, board),
    'GET feeds/GB/feeds/list-summer': 404,
    'GET recs/recommendations': [],
  });
  expect(sections().map(contentOf)).toEqual(['', '', '', '', '', '']);
});

async function openNotice(graduates: boolean) {
  steer({ flags: { 'lifecycle-management': true, graduates } });
  useMemberScopedGraduatedModalStore.getState().clear();
  const yesterday = new Date(Date.now() - 90_000_000).toISOString();
  await open(
    {
      'GET cms/api/app-homescreens': home(banner, list),
      'GET account/account/member': { id: 'fay', state: 'Verified', isGraduate: false, expires: yesterday },
    },
    { member: 'fay' },
  );
}

it('offers to stay as a graduate only where there are any', async () => {
  await openNotice(false);
  expect(screen.getByText('Re-verify as a student')).toBeTruthy();
  expect(screen.queryByText('Save after you graduate')).toBeNull();
});

it('tells of a status that ends until the member closes the notice, and again after a break', async () => {
  await openNotice(true);
  expect(screen.getByText('Days left on your student status: 0')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Close' })).toHaveProp('testID', 'close-modal-button');

  fireEvent.press(screen.getByText('Re-verify as a student'));
  expect(hrefToPath(push.mock.lastCall![0])).toBe('/verify?action=reverify');
  fireEvent.press(screen.getByText('Save after you graduate'));
  expect(useMemberScopedGraduatedModalStore.getState().showWillBecomeGradModal).toBe(true);

  expect(await press('close-modal-button')).toMatchObject([{ contentName: 'reverify-dismiss' }]);
  expect(sections()).toEqual(['perk-0']);
  await act(async () => happen('appstate', { state: 'background' }));
  expect(sections()).toEqual(['lifecycle-management-0', 'perk-1']);
});

const isRefreshing = () => screen.UNSAFE_queryAllByProps({ refreshing: true }).length > 0;

const pullDown = async () => {
  await act(() => screen.UNSAFE_getAllByProps({ refreshing: false })[0]?.props.onRefresh());
  await settle();
};

/** As the list tells it once its first section has come to rest on screen. */
const seeFirstSection = () =>
  act(() => {
    const event = { changed: [], viewableItems: [{ index: 0 }] };
    screen.UNSAFE_getAllByType(List)[0]?.props.onItemsImpressionChanged?.(event as never);
  });

it('asks for its adverts anew when it is pulled down', async () => {
  steer({ flags: { placements: true } });
  await open({ 'GET cms/api/app-homescreens': home(list, adverts, row) });
  requests.length = 0;
  await pullDown();
  expect(requests).toEqual([
    'GET cms/api/app-homescreens',
    'GET content/users/placements/topposts',
    'GET content/users/placements/highlights',
  ]);
  expect(isRefreshing()).toBe(false);
});

it('has new categories when it is pulled down, and the same large tiles as before', async () => {
  const lot = jest.spyOn(Math, 'random').mockReturnValue(0);
  const food = { ...category, id: uuid('d', 2), name: 'food', displayName: 'Food', order: 2 };
  let categories = [food];
  await open({
    'GET cms/api/app-homescreens': { docs: [] },
    'GET market/GB/categories/v2': () => categories,
    'GET feeds/GB/feeds/partners-best-benefit-by-cat': ({ params }) =>
      params.filters === 'cat-food' ? feedOf(1, 2) : feedOf(3),
  });
  categories = [food, category];
  lot.mockReturnValue(0.9);
  await pullDown();
  expect(sections()).toEqual(['promo-0', 'quick-links-1', 'hub-2', 'hub-3']);
  expect(contentOf('hub-2')).toMatch(/^Food, See all, Benefit 1/);
  expect(contentOf('hub-3')).toMatch(/^Travel, See all, Benefit 3/);
  lot.mockRestore();
});

it('takes the editors’ new layout when it is pulled down, whatever is in view', async () => {
  let layout = home(list);
  await open({ 'GET cms/api/app-homescreens': () => layout });
  seeFirstSection();
  layout = home({ ...common, blockType: 'app-category-quick-links' });
  await pullDown();
  expect(sections()).toEqual(['quick-links-0']);
});

it('moves nothing that the member looks at, and has the new layout once they choose the tab anew', async () => {
  let layout = home(list);
  await open({ 'GET cms/api/app-homescreens': () => layout });
  seeFirstSection();
  layout = home({ ...common, blockType: 'app-category-quick-links' });
  await act(() => queryClient.refetchQueries());
  await settle();
  expect(sections()).toEqual(['perk-0']);
  act(chooseTab);
  expect(sections()).toEqual(['quick-links-0']);
});

it('has no banner any more that the member has closed, wherever they scroll', async () => {
  const place = (text: string) => ({ blockType: 'bloomreach-content-block', text });
  steer({ device: { marketing: { configured: true, blocks: { first: { id: 'a' }, second: { id: 'b' } } } } });
  useSystemStore.getState().setIsExponeaConfigured(true);
  const links = Array.from({ length: 14 }, () => ({ ...common, blockType: 'app-category-quick-links' }));
  await open({ 'GET cms/api/app-homescreens': home(place('first'), ...links, place('second'), ...links) });
  for (const end of [1500, 0]) {
    fireEvent.press(screen.getByText('Close'));
    await settle();
    fireEvent.scroll(screen.UNSAFE_getAllByType(ScrollView)[0]!, { nativeEvent: { contentOffset: { x: 0, y: end } } });
    await settle();
  }
  expect(screen.getByTestId('home-section-quick-links-1')).toBeTruthy();
  expect(screen.queryByText('Close')).toBeNull();
});

it('stops turning while there is no connection', async () => {
  let layout: number | object = home(list);
  await open({ 'GET cms/api/app-homescreens': () => layout });
  layout = 500;
  onlineManager.setOnline(false);
  void act(() => screen.UNSAFE_getAllByProps({ refreshing: false })[0]?.props.onRefresh());
  await settle();
  expect(isRefreshing()).toBe(false);
  act(() => onlineManager.setOnline(true));
  await settle();
});

it('offers another try when nothing at all can be had', async () => {
  let answer: number | object = 500;
  await open({ 'GET cms/api/app-homescreens': () => answer, 'GET market/GB/categories/v2': 500 });
  answer = home(list);
  fireEvent.press(screen.getByText('Try again'));
  await settle();
  expect(sections()).toEqual(['perk-0']);
  expect(screen.queryByText('Try again')).toBeNull();
});

it('offers another try when the services keep silent', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const silence = () => new Promise<never>(() => {});
  const answers = [silence()];
  const layout = () => answers.shift() ?? home(list);
  await open({ 'GET cms/api/app-homescreens': layout, 'GET market/GB/categories/v2': silence }, { held: 2 });
  await act(() => jest.advanceTimersByTimeAsync(6000));
  fireEvent.press(screen.getByText('Try again'));
  await settle(1);
  expect(sections()).toEqual(['perk-0']);
  jest.useRealTimers();
});

describe('all sections together', () => {
  const advert = (fields: object) => ({
    ...{ type: 'image', partnerId: uuid('a', 1), partnerName: 'Brand 1' },
    ...{ partnerLogoUrl: 'logo-1', imageUrl: 'poster', ...fields },
  });
  const pictured = (number: number, fields: object = {}) =>
    aBenefit(number, { partnerId: uuid('a', 1), defaultImageUrl: `picture-${number}`, ...fields });
  const announcement = {
    ...{
      ...common,
      id: 'summer',
      blockType: 'app-disrupter-hub-section',
      title: 'Festivals',
      colour: null,
      image: 'stage',
    },
    ...{ destination: 'https://www.quorvex.localhost/GB/en-GB/lists/festivals', includeInQuickLinks: true },
  };
  const featured = {
    blockType: 'featured-promo',
    section: { title: 'Featured', backgroundColour: '#004B32' },
    featuredItem: { title: 'Win', text: 'Trains', imageUrl: 'train', targetUrl: 'quorvex://giveaways/trains' },
  };
  const profile = { bloomreachAnonUserId: uuid('c', 1) };
  const board = leaderboard('Top <b>1%</b>', profile.bloomreachAnonUserId);
  const answers = {
    'GET cms/api/app-homescreens': home(
      adverts,
      { ...common, blockType: 'app-category-quick-links' },
      { ...list, title: null },
      { ...travel, filters: 'cat-travel', title: null, personalised: true, personalisation: forYou.personalisation },
      announcement,
      { ...common, blockType: 'app-giveaway-section', title: null },
      { ...row, keywords: 'd' },
      { ...common, blockType: 'app-saved-offers-homepage-section', title: 'Saved' },
      { ...forYou, title: '50% for you', personalisation: { ...forYou.personalisation, ...profile } },
      { ...board, section: { ...board.section, variant: 'leaderboard' } },
      featured,
      { ...announcement, title: 'Snow', destination: 'https://www.quorvex.localhost/GB/en-GB/lists/snow' },
    ),
    'GET content/users/placements/topposts': {
      placements: ['large', 'again', 'other'].map((postId) => ({ postId, adId: 'a', clickUrl: null })),
    },
    'GET content/users/placements/highlights': { placements: [{ postId: 'small', adId: 'a', clickUrl: null }] },
    'GET www/resources/api/GB/placements/large/content': advert({
      id: 'large',
      text: 'Large',
      benefitId: uuid('e', 1),
    }),
    'GET www/resources/api/GB/placements/again/content': advert({
      id: 'again',
      text: 'Again',
      benefitId: uuid('e', 1),
    }),
    'GET www/resources/api/GB/placements/other/content': advert({
      id: 'other',
      text: 'Other',
      benefitId: uuid('e', 2),
    }),
    'GET www/resources/api/GB/placements/small/content': advert({
      id: 'small',
      text: 'Small',
      link: 'quorvex://lists/trains',
    }),
    'GET market/GB/lists/summer': { id: 'summer', title: 'Summer' },
    'GET recs/recommendations': [{ Id: uuid('e', 1) }, { Id: uuid('e', 3) }],
    'GET feeds/GB/feeds/latest-benefits': feedOf(4),
    [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1, { logo: 'logo-1' }),
    [`GET market/GB/partners/${uuid('a', 2)}`]: aPartner(2, { logo: 'logo-2' }),
    [`GET market/GB/benefits/${uuid('e', 1)}`]: pictured(1, { content: { isExclusive: true } }),
    [`GET market/GB/benefits/${uuid('e', 2)}`]: aBenefit(2, { defaultImageUrl: '' }),
    [`GET market/GB/benefits/${uuid('e', 3)}`]: pictured(3),
    [`GET market/GB/benefits/${uuid('e', 4)}`]: pictured(4, { type: 'competition', endDate: '2100-01-01T00:00:00Z' }),
    'GET saved/saved-items': [
      { id: uuid('e', 1), type: 'PERK', createdAt: '2026-01-02T00:00:00Z' },
      { id: uuid('a', 2), type: 'BRAND', createdAt: '2026-01-01T00:00:00Z' },
    ],
  };

  async function openAll() {
    steer({ flags: { giveaways: true, placements: true } });
    usePrivacyStore.setState(({ consentStatuses }) => ({ consentStatuses: { ...consentStatuses, bloomReach: true } }));
    await open(answers, { member: 'ada' });
  }

  it('show on each card the picture, the brand and the offer that belong together', async () => {
    await openAll();
    const perk1 = 'picture-1, logo-1, Brand 1, Benefit 1, Exclusive, Remove from saved, Benefit 1';
    const largeAdvert = (name: string) => `${name}, poster, Brand 1, Brand 1, logo-1, Brand 1, ${name}`;
    expect(sections().map(contentOf)).toEqual([
      `${largeAdvert('Large')}, Remove from saved, Benefit 1, ${largeAdvert('Again')}, Remove from saved, Benefit 1, ${largeAdvert('Other')}, Save, Benefit 2`,
      'Festivals, Snow, Travel',
      `Summer, See all, ${perk1}, logo-2, Brand 2, Benefit 2, Save, Benefit 2`,
      'Travel, See all, Benefit 1, picture-1, Brand 1, Exclusive, Brand 1, logo-1, Brand 1, Benefit 1, Remove from saved, Benefit 1, picture-3, Brand 1, Benefit 3, Save, Benefit 3',
      'Festivals, See all, Festivals, stage, Festivals',
      'Giveaways, picture-4, Enter now, logo-1, Benefit 4',
      'Discover, poster, logo-1, Brand 1, Small',
      'Saved, See all, logo-1, Benefit 1, Benefit 1, logo-2, Brand 2, Brand 2',
      `50% for you, More, ${perk1}, picture-3, logo-1, Brand 1, Benefit 3, Save, Benefit 3`,
      'Top , 1%, See all, 1, Benefit 1, logo-1, Benefit 1, 2, Benefit 3, logo-1, Benefit 3',
      'Featured, train, Featured promo image for Win, Win, Trains',
      'Snow, See all, Snow, stage, Snow',
    ]);
    // On the dark colour that the editors picked.
    ['Featured', 'Win', 'Trains'].forEach((text) => expect(screen.getByText(text)).toHaveStyle({ color: '#FFFFFF' }));
  });

  /** Twice, as impatient members do. A large tile is no button, but knows a tap from a finger that scrolls. */
  const tapLargeTile = (section: ReturnType<typeof within>) => {
    const { gesture } = section.UNSAFE_getAllByType(GestureDetector)[0]!.props as { gesture: TapGesture };
    for (let tap = 0; tap < 2; tap++) gesture.handlers.onEnd?.({} as never, true);
  };

  /** It lies on the tile, which would take the tap too. */
  const tapLogo = (section: ReturnType<typeof within>) => {
    const [tile, logo] = section.UNSAFE_getAllByType(GestureDetector).map(({ props }) => props.gesture as TapGesture);
    const isAlone = logo?.config.blocksHandlers?.includes(tile?.handlerTag as never);
    (isAlone ? [logo] : [logo, tile]).forEach((gesture) => gesture?.handlers.onEnd?.({} as never, true));
  };

  it('lead to what they show', async () => {
    await openAll();

    /** Where a press on a text of a section leads, or one on its first large tile. */
    async function follow(type: string, text?: string, tap = tapLargeTile) {
      push.mockClear();
      trackEvent.mockClear();
      const section = within(screen.getByTestId(new RegExp(`^home-section-${type}(-\\d+)?$`)));
      await act(async () => (text ? fireEvent.press(section.getByText(text)) : tap(section)));
      const reported = trackEvent.mock.calls.filter(([{ eventName }]) => eventName.endsWith('Content Interaction'));
      expect(reported).toHaveLength(1);
      // The router decodes what a screen reads twice.
      return decodeURIComponent(decodeURIComponent(push.mock.calls.map(([href]) => hrefToPath(href)).join()));
    }
    const pageOf = (number: number) => `/partners/${uuid('a', 1)}/view?benefitId=${uuid('e', number)}`;

    expect(await follow('promo', undefined, tapLogo)).toBe(pageOf(1));
    expect(await follow('promo')).toBe(pageOf(1));
    expect(await follow('quick-links', 'Festivals')).toBe('/lists/festivals');
    expect(await follow('quick-links', 'Travel')).toBe(`/categories/${category.id}`);
    expect(await follow('perk', 'Benefit 1')).toBe(pageOf(1));
    expect(await follow('perk', 'See all')).toBe('/lists/summer');
    expect(await follow('hub')).toBe(pageOf(1));
    expect(await follow('hub', 'See all')).toBe('/categories/cat-travel');
    expect(await follow('quick-links', 'Snow')).toBe('/lists/snow');
    expect(await follow('campaign-hub-4')).toBe('/lists/festivals');
    expect(await follow('campaign-hub-11', 'See all')).toBe('/lists/snow');
    expect(await follow('giveaway', 'Benefit 4')).toBe(`/giveaways/${uuid('e', 4)}`);
    expect(await follow('placements', 'Small')).toBe('/lists/trains');
    expect(await follow('saved-offers', 'Benefit 1')).toBe(pageOf(1));
    expect(await follow('saved-offers', 'Brand 2')).toBe(`/partners/${uuid('a', 2)}/view`);
    expect(await follow('saved-offers', 'See all')).toBe('/saved');
    expect(await follow('personalised-list', 'Benefit 3')).toBe(pageOf(3));
    expect(await follow('personalised-list', 'More')).toMatch(
      /^\/personalised-lists\/for-you\?.*size=20.*title=50% for you&.*&bloomreachAnonUserId=c{8}-/i,
    );
    expect(await follow('leaderboard', 'Benefit 3')).toBe(pageOf(3));
    expect(await follow('leaderboard', 'See all')).toMatch(
      /^\/leaderboards\/top\?title=Top <b>1%<\/b>&size=10.*&bloomreachAnonUserId=c{8}-/,
    );
    expect(await follow('featured-promo', 'Win')).toBe('/giveaways/trains');

    // A screen reader has no finger to tap with.
    fireEvent(screen.getByRole('button', { name: 'Large' }), 'click');
    expect(hrefToPath(push.mock.lastCall![0])).toBe(pageOf(1));

    const hearts = within(screen.getByTestId('home-section-promo-0')).getAllByTestId('save-button');
    expect(hearts.map(({ props }) => props.accessibilityState.selected)).toEqual([true, true, false]);
    fireEvent.press(hearts[0]!);
    await settle();
    expect(sent.filter(({ method }) => method === 'delete').map(({ data }) => JSON.parse(data).id)).toEqual([
      uuid('e', 1),
    ]);
  });
});
