import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { ActivityIndicator } from 'react-native';

import { ListStack } from '@/navigation';
import { openRoute, settleRoute } from '@/testing/openRoute';
import { aBenefit, aPartner, sent, signIn, uuid } from '@/testing/services';
import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { segment, usePrivacyStore } from '@/reporting';

import { ListScreen, PersonalisedListScreen } from '.';

const served = (number: number) => aBenefit(number, { partnerId: uuid('a', 1) });

const addressOf = (number: number) => `${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', number)}`;

/** One benefit a page. */
const feed = ({ params: { pageNumber = 1 } }: { params: { pageNumber?: number } }) => ({
  entityType: 'BENEFIT',
  items: [addressOf(pageNumber)],
  pagination: { next: pageNumber < 3 ? 'more' : null, pageNumber, totalPages: 3, totalRecords: 3 },
});

const world = {
  'GET market/GB/lists/summer': { id: 'summer', title: 'Long days', path: 'sunny' },
  'GET feeds/GB/feeds/list-summer': feed,
  'GET recs/recommendations': [1, 9, 8, 2].map((number) => ({ Id: uuid('e', number) })),
  [`GET market/GB/benefits/${uuid('e', 8)}`]: 500,
  [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
  ...Object.fromEntries([1, 3].map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, served(number)])),
  // Its brand is gone.
  [`GET market/GB/benefits/${uuid('e', 2)}`]: aBenefit(2),
};

const open = (path: string, answers = {}) =>
  openRoute(
    {
      'lists/_layout': ListStack,
      'lists/[id]': ListScreen,
      'personalised-lists/_layout': ListStack,
      'personalised-lists/[id]': PersonalisedListScreen,
    },
    path,
    { ...world, ...answers },
  );

it('goes on to the end of a list, and opens an offer', async () => {
  const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
  const app = await open('/lists/summer');
  await settleRoute();
  expect(screen.getByText('Long days')).toBeTruthy();
  expect(screen.UNSAFE_queryAllByType(ActivityIndicator)).toEqual([]);
  fireEvent.press(screen.getByText('Benefit 2'));
  expect(app.getPathname()).toBe('/lists/summer');
  fireEvent.press(screen.getByText('Benefit 3'));
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
  expect(app.getSearchParams()).toMatchObject({ benefitId: uuid('e', 3) });
  expect(trackEvent).toHaveBeenCalledWith(
    expect.objectContaining({ eventName: 'Content Interaction', placement: 'sunny', position: 2 }),
  );
});

it('goes on by itself once its next page can be had again', async () => {
  let isDown = true;
  await open('/lists/summer', {
    'GET feeds/GB/feeds/list-summer': (request: Parameters<typeof feed>[0]) =>
      isDown && request.params.pageNumber === 2 ? 500 : feed(request),
  });
  expect(screen.getByText('Try again')).toBeTruthy();
  isDown = false;
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  await settleRoute();
  expect(screen.getByText('Benefit 3')).toBeTruthy();
});

it.each([
  ['&fillWithRandom=false', 20, false],
  ['&personalisedListSize=40&fillWithRandom=true', 40, true],
])('shows what is recommended, as many as the link says: %s', async (params, size, fillWithRandom) => {
  await open(`/personalised-lists/for-you?title=Just%20yours&bloomreachAnonUserId=${uuid('c', 1)}${params}`);
  expect(screen.getByText('Just yours')).toBeTruthy();
  expect(screen.getAllByText(/^Benefit/).map(({ props }) => props.children)).toEqual(['Benefit 1', 'Benefit 2']);
  expect(sent.find(({ url }) => url?.endsWith('/recommendations'))?.params).toMatchObject({
    ...{ recommendationId: 'for-you', size, fillWithRandom },
  });
});

it.each([
  ['an unknown list', '/lists/nope'],
  ['a personal one for a visitor', '/personalised-lists/for-you'],
])('leads on from %s', async (_, path) => {
  const app = await open(path);
  expect(screen.getByText('There are no offers available at the moment.')).toBeTruthy();
  fireEvent.press(screen.getByText('Back'));
  expect(app.getPathname()).toBe('/');
});

it('shows the others when one offer can’t be had, nor the list’s name', async () => {
  const onItsWay = new Promise<object>(() => {});
  await open('/lists/summer', {
    'GET market/GB/lists/summer': 500,
    'GET feeds/GB/feeds/list-summer': (request: Parameters<typeof feed>[0]) =>
      request.params.pageNumber === 2 ? onItsWay : { ...feed(request), items: [1, 2].map(addressOf) },
    [`GET market/GB/benefits/${uuid('e', 2)}`]: 500,
  });
  expect(screen.getByText('Benefit 1')).toBeTruthy();
  expect(screen.queryByText('Try again')).toBeNull();
});

const PERSONAL = `/personalised-lists/for-you?bloomreachAnonUserId=${uuid('c', 1)}` as const;

it('doesn’t say that there are no offers while it waits for what is recommended', async () => {
  await open(PERSONAL, { 'GET recs/recommendations': () => new Promise<object>(() => {}) });
  expect(screen.queryByText('There are no offers available at the moment.')).toBeNull();
});

const OFFERS = [1, 2].map((number) => `GET market/GB/benefits/${uuid('e', number)}`);

it.each([
  ['a personal list', PERSONAL, ['GET recs/recommendations']],
  ['the offers of a personal list', PERSONAL, OFFERS],
  ['the offers of an editors’ list', '/lists/summer', [...OFFERS, `GET market/GB/benefits/${uuid('e', 3)}`]],
])('says that %s can’t be reached, not that there are none, and brings them later', async (_, path, requests) => {
  let service: 'down' | 'silent' | 'well' = 'down';
  const answer = (request: string) => (details: never) => {
    const usual = world[request as keyof typeof world];
    if (service === 'well') return typeof usual === 'function' ? usual(details) : usual;
    return service === 'down' ? 500 : new Promise<object>(() => {});
  };
  await open(path, Object.fromEntries(requests.map((request) => [request, answer(request)])));
  service = 'silent';
  await act(() => jest.advanceTimersByTimeAsync(10_000)); // the page has asked once more by itself
  service = 'well';
  fireEvent.press(screen.getByText('Try again'));
  await settleRoute();
  expect(screen.getByText('Benefit 1')).toBeTruthy();
});

it.each([
  ['GET feeds/GB/feeds/list-summer', '/lists/summer'],
  ['GET recs/recommendations', PERSONAL],
] as const)('waits for a list that is opened again, though it couldn’t be had before: %s', async (request, path) => {
  let answer: object | number = 500;
  await open(path, { [request]: () => answer });
  expect(screen.getByText('Try again')).toBeTruthy();
  act(() => router.replace('/'));
  await settleRoute();
  answer = new Promise(() => {});
  act(() => router.push(path));
  await settleRoute();
  expect(screen.queryByText(/Try again|no offers available/)).toBeNull();
});

it.each(['/lists/summer', PERSONAL])('says so in a dead spot, and comes by itself after it: %s', async (path) => {
  onlineManager.setOnline(false);
  await open(path);
  const couldAskAgain = screen.queryByText('Try again') !== null;
  act(() => onlineManager.setOnline(true));
  await settleRoute();
  expect([couldAskAgain, screen.queryByText('Benefit 1') !== null]).toEqual([true, true]);
});

it('asks what suits a member only while they allow it', async () => {
  const allow = (bloomReach: boolean) =>
    usePrivacyStore.setState(({ consentStatuses }) => ({ consentStatuses: { ...consentStatuses, bloomReach } }));
  const named = () => sent.map(({ params }) => params?.memberId).filter(Boolean);
  allow(false);
  await open('/personalised-lists/for-you');
  await act(async () => signIn('ada'));
  await settleRoute();
  expect([named(), screen.queryByText('Benefit 1')]).toEqual([[], null]);
  await act(async () => allow(true));
  await settleRoute();
  expect(named()).toEqual(['id-ada']);
  expect(screen.getByText('Benefit 1')).toBeTruthy();
  await act(async () => allow(false));
  await settleRoute();
  expect(screen.queryByText('Benefit 1')).toBeNull();
});
