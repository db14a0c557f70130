import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { ScrollView, TextInput } from 'react-native';

import { partnerHref } from '@/links';
import { useAuthStore, useSearchStore } from '@/member';
import { appEvents } from '@/navigation';
import { steer } from '@/platform/stand-in';
import { segment } from '@/reporting';
import { type World, renderScreen, settle } from '@/testing/renderScreen';
import { sent, signIn, uuid } from '@/testing/services';

import { SearchScreen } from './SearchScreen';

// The tab keeps the focus: its stack isn't drawn here.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useIsFocused: () => true,
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));
// The header wants a navigator around it.
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  Header: ({ headerTitle }: { headerTitle: () => unknown }) => headerTitle(),
}));

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

beforeEach(() => {
  jest.clearAllMocks();
  useSearchStore.getState().clear();
});

afterEach(() => {
  jest.useRealTimers();
  onlineManager.setOnline(true);
});

const SEARCH = 'GET search/GB/search';

const result = (title: string, fields: object = {}) => ({
  itemId: uuid('a', title.length),
  title,
  imageUrl: null,
  type: 'partner',
  link: null,
  ...fields,
});
const found = (...items: object[]) => ({
  data: {
    results: [
      { displayName: 'Empty', items: [] },
      { displayName: 'Brands', items: [{ itemId: 'nameless' }, ...items] },
    ],
  },
});

const open = (answer: NonNullable<World['answers']>[string], others: World['answers'] = {}) =>
  renderScreen(<SearchScreen />, {
    answers: { [SEARCH]: answer, 'GET content/posts/home-feed': { posts: [] }, ...others },
  });

const field = () => screen.getByTestId('search-input-field');
const terms = () =>
  sent
    .filter(({ url }) => url?.includes('/search'))
    .map(({ params }) => params?.q)
    .filter(Boolean);

/** While the keyboard is open, any other list takes the first press only to close it. */
const takesPresses = () =>
  screen.UNSAFE_getAllByType(ScrollView).every(({ props }) => props.keyboardShouldPersistTaps === 'handled');

async function search(term: string, held?: number) {
  fireEvent.changeText(field(), term);
  await settle(held);
}

it('asks once for what is typed quickly', async () => {
  await open(found(result('Travel', { imageUrl: 'logo' })));
  ['h', 'h&', 'h&m é '].forEach((term) => fireEvent.changeText(field(), term));
  await settle();
  expect(terms()).toEqual(['h&m é']);
  expect(sent.findLast(({ url }) => url?.includes('/search'))?.headers.get('Cache-Control')).toBe('no-store');
  expect(screen.root).toHaveTextContent(/^BrandsTravel$/);
  expect(screen.UNSAFE_queryAllByProps({ recyclingKey: 'logo' })).not.toEqual([]);
});

it('keeps the last answer for a related term only, and never shows an older one', async () => {
  const answers: Record<string, () => void> = {};
  await open(({ params: { q } }) => new Promise((resolve) => (answers[q] = () => resolve(found(result(`For ${q}`))))));
  const answer = async (term: string, held: number) => {
    answers[term]?.();
    await settle(held);
  };
  await search('travel', 1);
  await answer('travel', 0);
  await search('trav', 1);
  expect(screen.getByText('For travel')).toBeTruthy();
  await search('pizza', 1);
  expect(screen.queryByText(/^For/)).toBeNull();
  await answer('trav', 1);
  expect(screen.queryByText(/^For/)).toBeNull();
  await answer('pizza', 0);
  expect(screen.getByText('For pizza')).toBeTruthy();
});

it('finds nothing of the former region after a change', async () => {
  await open(found(result('Travel')), { 'GET search/DE/search': found(result('Reisen')) });
  await search('e');
  expect(screen.getByText('Travel')).toBeTruthy();
  await act(async () => useAuthStore.setState({ userRegion: 'DE' }));
  await settle();
  expect([screen.queryByText('Travel'), screen.queryByText('Reisen')].map(Boolean)).toEqual([false, true]);
  await act(async () => useAuthStore.setState({ userRegion: 'GB' }));
});

it.each([
  ['to a brand', { type: 'partner' }, partnerHref(uuid('a', 5))],
  ['to a brand found by its category', { type: 'availableAt' }, partnerHref(uuid('a', 5))],
  ['to a page of ours', { type: 'custom', link: '/GB/en-GB/categories/travel' }, '/categories/travel'],
  ['nowhere without a link', { type: 'custom' }, undefined],
])('leads %s, and so does the recent search', async (_, fields, href) => {
  await open(found(result('Found', fields)));
  await search('fou');
  expect(takesPresses()).toBe(true);
  fireEvent.press(screen.getByText('Found'));
  expect(push.mock.calls).toEqual(href ? [[href]] : []);
  await settle();
  expect(trackEvent).toHaveBeenCalledWith(expect.objectContaining({ eventName: 'Search Selected', searchText: 'fou' }));

  await search('');
  expect([screen.queryByText('Recent searches'), screen.queryByText('Found')].map(Boolean)).toEqual(
    href ? [true, true] : [false, false],
  );
  expect(takesPresses()).toBe(true);
  if (!href) return;
  fireEvent.press(screen.getByText('Found'));
  expect(push.mock.lastCall).toEqual([href]);
  fireEvent.press(screen.getByLabelText('Cancel Found'));
  expect(screen.queryByText('Found')).toBeNull();
  expect(push).toHaveBeenCalledTimes(2);
});

it('lets the member ask for what isn’t found', async () => {
  await open({ data: { results: [{ displayName: 'Brands', items: [] }] } });
  await search('abc');
  fireEvent.changeText(field(), '');
  expect(screen.getByText(/results for 'abc'/)).toBeTruthy();
  await search('abc');
  fireEvent.press(screen.getByText('No, thanks'));
  expect(field().props.value).toBe('');
  await search('abc');
  fireEvent.press(screen.getByTestId('submit-search-button'));
  await settle();
  expect(trackEvent).toHaveBeenCalledWith(
    expect.objectContaining({ eventName: 'Search Suggestion Submitted', searchText: 'abc' }),
  );
  await search('abcd');
  expect(screen.getByTestId('submit-search-button')).toBeTruthy();
  await search('abc');
  expect(screen.getByText(/request for 'abc' has been sent/)).toBeTruthy();
  fireEvent.press(screen.getByText('Thanks'));
  expect(field().props.value).toBe('');
});

it('calls nothing missing before there is an answer for it', async () => {
  await open(({ params: { q } }) => (q === 'abc' ? found() : new Promise(() => {})));
  await search('abc');
  await search('ab', 1);
  expect(screen.getByText(/results for 'abc'/)).toBeTruthy();
});

it.each([
  ['fails', 500],
  ['answers with another page', '<h1>Welcome to the train</h1>'],
  ['has no reception', undefined],
])('says so when the search %s, and tries again', async (_, fault) => {
  let answer: object | number | string = found(result('Trams'));
  await open(() => answer);
  await search('tr');
  answer = fault ?? answer;
  onlineManager.setOnline(fault !== undefined);
  await search('tra');
  expect(screen.queryByTestId('no-search-results')).toBeNull();
  let arrive = () => {};
  answer = new Promise((resolve) => (arrive = () => resolve(found(result('Travel')))));
  fireEvent.press(screen.getByText('Try again'));
  await settle(1);
  expect(screen.queryByText('Trams')).toBeNull();
  arrive();
  act(() => onlineManager.setOnline(true));
  await settle();
  expect(screen.getByText('Travel')).toBeTruthy();
});

it('says so when the search hangs, and asks once more', async () => {
  let answer: object = found(result('Toys'));
  await open(() => answer);
  await search('t');
  answer = new Promise(() => {});
  jest.useFakeTimers();
  /** One by one: what a timer sets off is drawn at the end of each. */
  async function seconds(count: number) {
    for (let second = 0; second < count; second++) await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  for (const term of ['tr', 'tra', 'trav']) {
    fireEvent.changeText(field(), term);
    await seconds(4);
    const notices = [screen.queryByTestId('no-search-results'), screen.queryByText('Try again')];
    expect(notices.map(Boolean)).toEqual([false, false]);
  }
  await seconds(3);
  answer = found(result('Travel'));
  fireEvent.press(screen.getByText('Try again'));
  await seconds(2);
  jest.useRealTimers();
  expect(screen.getByText('Travel')).toBeTruthy();
});

it('has the field at hand when the tab is pressed again, and lets the member start over', async () => {
  await open(found(result('Travel')));
  act(() => void appEvents.emit('onSearchTabPress'));
  expect(TextInput.prototype.focus).toHaveBeenCalledTimes(1);
  await search('tra');
  fireEvent.press(screen.getByLabelText('Cancel'));
  await settle();
  expect([field().props.value, Boolean(screen.queryByText('Travel'))]).toEqual(['', false]);
  expect(trackEvent).toHaveBeenCalledWith(
    expect.objectContaining({ eventName: 'Search Abandoned', searchText: 'tra' }),
  );
});

it('keeps what was typed for whoever signs in to go on, but not for the next one on this phone', async () => {
  await open(found(result('Travel')));
  act(() => signIn(null));
  await search('tra');
  const textAs = (name: string | null) => {
    act(() => signIn(name));
    return field().props.value;
  };
  expect([textAs('ada'), textAs(null)]).toEqual(['tra', '']);
});

it('has more to offer than the search: adverts, and the assistant', async () => {
  steer({ flags: { 'conversational-search': true } });
  await open(found(), {
    'GET content/users/placements/search': {
      placements: [{ postId: 'ad-1', adId: 'a' }, { postId: 'ad-2' }, { postId: 'picture' }],
    },
    'GET www/resources/api/GB/placements/ad-1/content': { id: 'ad-1', text: 'Go far', link: '/lists/far' },
    'GET www/resources/api/GB/placements/ad-2/content': { id: 'ad-2', text: 'Stay near', link: '/lists/near' },
    'GET www/resources/api/GB/placements/picture/content': { id: 'picture', text: null, imageUrl: 'poster' },
  });
  expect(screen.getByText('Stay near')).toBeTruthy();
  expect(screen.queryByLabelText('Loading')).toBeNull();
  fireEvent.press(screen.getByText('Go far'));
  fireEvent.press(screen.getByText('Conversational Search'));
  await settle();
  expect(push.mock.calls).toEqual([['/lists/far'], ['/chat']]);
  const advert = { contentType: 'post', placement: 'discover-offers', postId: 'ad-1', adId: 'a', position: '1,0' };
  const events = ['Content Impression', 'Content Interaction'];
  expect(trackEvent).toHaveBeenCalledTimes(2 + events.length); // the other two adverts are only seen
  for (const eventName of events) {
    expect(trackEvent).toHaveBeenCalledWith(expect.objectContaining({ eventName, ...advert }));
  }
});
