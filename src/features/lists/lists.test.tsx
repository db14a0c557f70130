import { fireEvent, screen } from '@testing-library/react-native';

import { openRoute, settleRoute } from '@/testing/openRoute';
import { aBenefit, aPartner, sent, uuid } from '@/testing/services';
import { MARKETPLACE_CONTENT_API_BASE_URL } from '@/config';
import { segment } from '@/reporting';

import { ListScreen, ListStack, PersonalisedListScreen } from '.';

const served = (number: number) => aBenefit(number, { partnerId: uuid('a', 1) });

/** One benefit a page. */
const feed = ({ params: { pageNumber = 1 } }: { params: { pageNumber?: number } }) => ({
  entityType: 'BENEFIT',
  items: [`${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', pageNumber)}`],
  pagination: { next: pageNumber < 3 ? 'more' : null, pageNumber, totalPages: 3, totalRecords: 3 },
});

const world = {
  'GET market/GB/lists/summer': { id: 'summer', title: 'Long days', path: 'sunny' },
  'GET feeds/GB/feeds/list-summer': feed,
  'GET recs/recommendations': [{ Id: uuid('e', 1) }, { Id: uuid('e', 9) }, { Id: uuid('e', 2) }],
  [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
  ...Object.fromEntries([1, 2, 3].map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, served(number)])),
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
  fireEvent.press(screen.getByText('Benefit 3'));
  expect(app.getPathname()).toBe(`/partners/${uuid('a', 1)}/view`);
  expect(app.getSearchParams()).toMatchObject({ benefitId: uuid('e', 3) });
  expect(trackEvent).toHaveBeenCalledWith(
    expect.objectContaining({ eventName: 'Content Interaction', placement: 'sunny', position: 2 }),
  );
});

it.each([
  ['', 20, false],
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

it('says that a personal list can’t be reached, not that it’s empty', async () => {
  await open(`/personalised-lists/for-you?bloomreachAnonUserId=${uuid('c', 1)}`, { 'GET recs/recommendations': 500 });
  expect(screen.getByText('Try again')).toBeTruthy();
});
