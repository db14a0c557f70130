import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { router } from 'expo-router';
import { RefreshControl } from 'react-native';

import { openRoute, settleRoute } from '@/testing/openRoute';
import { aBenefit, aPartner, requests, sent, signIn, uuid } from '@/testing/services';
import { MARKETPLACE_CONTENT_API_BASE_URL, WEB_BASE_URL } from '@/config';
import { theme } from '@/design-system';
import { segment, usePrivacyStore } from '@/reporting';

import { CampaignScreen } from './CampaignScreen';
import { CampaignStack } from './CampaignStack';

const brands = {
  ...{ blockType: 'save-partners', title: 'Brands to save', analytics: { placement: 'brands' } },
  // Editors also write a brand's name in links, or nothing.
  partners: [null, 'gone', uuid('a', 1), uuid('a', 1), 'brand-two'],
};
const promo = {
  ...{ blockType: 'fullbleed-promo', backgroundImageUrl: 'a.png', heading: { text: 'Big day', colour: '#FFFFFF' } },
  targetUrl: `${WEB_BASE_URL}/GB/en-GB/lists/summer`,
};
const adverts = {
  ...{ blockType: 'ad-slot', title: 'Top picks', analytics: { placement: 'ads' } },
  adSettings: { placement: 'campaignPages', keywords: 'category-all', count: 2 },
};
const page = (dateSettings = {}, background = {}, pageContent: object[] = [brands, promo, adverts]) => ({
  docs: [
    {
      name: 'spring',
      header: { heading: 'Spring savings', subtitle: 'Until May', background },
      config: { dateSettings },
      pageContent,
    },
  ],
});

const open = (answer: object | number, others = {}) =>
  openRoute({ 'campaigns/_layout': CampaignStack, 'campaigns/[name]': CampaignScreen }, '/campaigns/spring', {
    'GET cms/api/campaignPages': answer,
    [`GET market/GB/partners/${uuid('a', 1)}`]: aPartner(1),
    'GET market/GB/partners/brand-two': aPartner(2),
    'GET content/users/placements/campaignPages': { placements: [{ postId: 'gone' }, { postId: 'ad', adId: 'a' }] },
    'GET www/resources/api/GB/placements/ad/content': {
      id: 'ad',
      text: 'Go far',
      link: 'quorvex://lists/far',
      imageUrl: 'poster',
      partnerLogoUrl: 'logo',
    },
    ...others,
  });

const pictures = (address: string) => screen.UNSAFE_queryAllByProps({ recyclingKey: address });

afterEach(() => onlineManager.setOnline(true));

it.each([
  ['a brand', 'Brand 1', `/partners/${uuid('a', 1)}/view`, { placement: 'spring-brands', position: '0,0' }],
  ['a promo', 'Big day', '/lists/summer', { placement: 'fullbleed-promo', position: 1 }],
  ['an advert', 'Go far', '/lists/far', { placement: 'spring-ads', position: '2,0' }],
])('leads to %s', async (_, text, path, report) => {
  const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
  const app = await open(page());
  fireEvent.press(screen.getByText(text));
  expect(app.getPathname()).toBe(path);
  expect(trackEvent).toHaveBeenCalledWith(expect.objectContaining(report));
});

const board = {
  ...{ blockType: 'leaderboard', title: 'Top ten', section: { size: 3, backgroundColour: 'teal' }, list: null },
  source: { recommendationId: 'top', bloomreachAnonUserId: uuid('c', 1) },
};
const featured = {
  ...{ blockType: 'featured-promo', section: { title: 'Featured' } },
  featuredItem: { title: 'Win', text: 'Trains', imageUrl: 'train', targetUrl: 'quorvex://giveaways/trains' },
};
const forYou = {
  ...{ blockType: 'app-personalised-list-section', title: 'For you', size: 5, analytics: {} },
  personalisation: { recommendationId: 'for-you' },
  fallback: { title: 'Popular', type: null, feed: 'latest', filters: 'cat-travel' },
};
const forAll = {
  ...{ ...forYou, title: 'For all', sectionActionTitle: 'More' },
  personalisation: { recommendationId: 'yours', showToAnonymousUsers: true, bloomreachAnonUserId: uuid('c', 1) },
};

it.each([
  ['Benefit 1', `/partners/${uuid('a', 1)}/view`],
  ['See all', '/leaderboards/top'],
  ['Win', '/giveaways/trains'],
  ['More', '/personalised-lists/yours'],
  ['Benefit 2', `/partners/${uuid('a', 2)}/view`],
])('has a leaderboard, a featured page and offers for all: “%s” leads to %s', async (text, path) => {
  usePrivacyStore.setState(({ consentStatuses }) => ({ consentStatuses: { ...consentStatuses, bloomReach: true } }));
  const app = await open(page({}, { image: 'cover' }, [board, featured, forYou, forAll]), {
    'GET recs/recommendations': ({ params }: { params: { recommendationId: string } }) => [
      { Id: uuid('e', params.recommendationId === 'top' ? 1 : 3) },
    ],
    'GET feeds/GB/feeds/latest': ({ params }: { params: { filters?: string } }) => ({
      entityType: 'BENEFIT',
      items: params.filters === 'cat-travel' ? [`${MARKETPLACE_CONTENT_API_BASE_URL}/GB/benefits/${uuid('e', 2)}`] : [],
      pagination: { pageNumber: 1, totalPages: 1, totalRecords: 1 },
    }),
    ...Object.fromEntries([1, 2, 3].map((number) => [`GET market/GB/benefits/${uuid('e', number)}`, aBenefit(number)])),
    [`GET market/GB/partners/${uuid('a', 2)}`]: aPartner(2),
  });
  for (const title of ['Top ten', 'Featured', 'Trains', 'Popular', 'For all', 'Benefit 3'])
    expect(screen.getByText(title)).toBeTruthy();
  for (const address of ['cover', 'train']) expect(pictures(address)).not.toEqual([]);
  fireEvent.press(screen.getByText(text));
  expect(app.getPathname()).toBe(path);
});

it.each([
  ['white', '#FFFFFF', 1],
  ['black', '#000000', 0],
])('a %s headline can be read on its picture', async (_, colour, shades) => {
  await open(page({}, {}, [{ ...promo, heading: { text: 'Big day', colour } }]));
  expect(screen.getByTestId('full-bleed-promo').findAllByType(LinearGradient)).toHaveLength(shades);
});

it('lets members save a brand', async () => {
  await open(page());
  await act(async () => signIn('ada'));
  fireEvent.press(screen.getAllByTestId('save-button')[1]!);
  await settleRoute();
  expect(sent.find(({ url }) => url?.endsWith('/brands'))?.data).toContain(uuid('a', 2));
});

it('has other adverts at the next visit, and no heading when there are none', async () => {
  let placements = [{ postId: 'ad', adId: 'a' }];
  const app = await open(page(), { 'GET content/users/placements/campaignPages': () => ({ placements }) });
  expect(screen.getByText('Top picks')).toBeTruthy();
  for (const address of ['poster', 'logo']) expect(pictures(address)).not.toEqual([]);
  placements = [];
  fireEvent.press(screen.getByText('Go far'));
  await settleRoute();
  act(() => router.back());
  await settleRoute();
  expect(screen.getByText('Big day')).toBeTruthy();
  expect(screen.queryByText('Top picks')).toBeNull();
  fireEvent.press(screen.getByLabelText('Back'));
  await settleRoute();
  expect(app.getPathname()).toBe('/');
});

it('keeps no place for adverts that never come', async () => {
  await open(page(), { 'GET www/resources/api/GB/placements/ad/content': () => new Promise<never>(() => {}) });
  expect(screen.getByText('Top picks')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText('Big day')).toBeTruthy();
  expect(screen.queryByText('Top picks')).toBeNull();
});

it.each([
  ['without dates', { docs: [{ ...page().docs[0], config: null }] }, 'Big day'],
  ['that is over', page({ endDate: '2020-01-01T00:00:00Z' }), 'Home tab'],
  ['that doesn’t exist', { docs: [] }, 'Page not found'],
  ['that can’t be reached', 500, 'Refresh'],
])('a campaign %s', async (_, answer, text) => {
  await open(answer);
  expect(screen.getByText(text)).toBeTruthy();
});

it.each([
  ['a dead spot ends', false, () => onlineManager.setOnline(true)],
  ['the member pulls it down', true, () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh()],
])('says that it can’t be reached, until %s', async (_, isOnline, tryAgain) => {
  onlineManager.setOnline(isOnline);
  let answer: object | number = 500;
  await open(() => answer);
  expect(screen.getByText('Refresh')).toBeTruthy();
  answer = page();
  act(() => void tryAgain());
  await settleRoute();
  expect(screen.getByText('Big day')).toBeTruthy();
});

it('waits for a campaign that is opened again, though it couldn’t be reached before', async () => {
  let answer: object | number = 500;
  await open(() => answer);
  act(() => router.replace('/'));
  await settleRoute();
  answer = new Promise(() => {});
  act(() => router.push('/campaigns/spring'));
  await settleRoute();
  expect(screen.queryByText('Refresh')).toBeNull();
  expect(screen.getByLabelText('Loading')).toBeTruthy();
});

it('takes what is new without changing the adverts under the finger, and stops turning in a dead spot', async () => {
  let title = 'More picks';
  let isDown = false;
  await open(() => (onlineManager.isOnline() && !isDown ? page({}, {}, [adverts, { ...adverts, title }]) : 500));
  title = 'New picks';
  requests.length = 0;
  const control = () => screen.UNSAFE_getByType(RefreshControl);
  act(() => control().props.onRefresh());
  await settleRoute();
  expect(['Top picks', 'New picks'].filter((text) => screen.queryByText(text))).toHaveLength(2);
  expect(requests).toEqual(['GET cms/api/campaignPages']);
  expect(sent.at(-1)?.params.where).toMatchObject({ name: { equals: 'spring' } });

  onlineManager.setOnline(false);
  act(() => control().props.onRefresh());
  await settleRoute();
  expect(control().props.refreshing).toBe(false);
  isDown = true;
  act(() => onlineManager.setOnline(true));
  await settleRoute();
  expect(screen.getByText('New picks')).toBeTruthy();
});

it('ends beneath the page that it led to, which stays in sight', async () => {
  let answer: object | Promise<object> = page();
  const app = await open(() => answer);
  let end = () => {};
  answer = new Promise<object>((resolve) => (end = () => resolve(page({ endDate: '2020-01-01T00:00:00Z' }))));
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  fireEvent.press(screen.getByText('Big day'));
  end();
  await settleRoute();
  expect(app.getPathname()).toBe('/lists/summer');
  act(() => router.back());
  await settleRoute();
  expect(app.getPathname()).toBe('/');
});

it.each([
  ['#FFFFFF', '#000000'],
  ['#004B32', '#FFFFFF'],
  [undefined, theme.colors.secondary],
])('has a title that can be read on %s', async (colour, titleColor) => {
  await open(page({}, { colour }));
  expect(screen.getByText('Spring savings')).toHaveStyle({ color: titleColor });
});

it.each([
  ['no colour', undefined, undefined, theme.colors.primary_text],
  ['a light one', '#CAFAD6', '#004B32', theme.colors.primary_text],
  ['a dark one', '#004B32', undefined, theme.colors.white],
  ['no colour, on a dark page', undefined, '#004B32', theme.colors.white],
])('has texts that can be read on a section of %s', async (_, colour, headerColour, color) => {
  await open(page({}, { colour: headerColour }, [{ ...brands, subtitle: 'Yours alone', visualSettings: { colour } }]));
  expect(screen.getByText('Until May')).toHaveStyle({ color });
  expect(screen.getByText('Yours alone')).toHaveStyle({ color });
});
