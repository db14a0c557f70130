import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { openRoute, settleRoute } from '@/testing/openRoute';
import { sent } from '@/testing/services';
import { WALLET_BASE_URL, WEB_BASE_URL } from '@/config';
import { theme } from '@/design-system';
import { ApplePay } from '@/features/wallet';
import { queryClient } from '@/network';
import { opener } from '@/platform/opener';
import { segment } from '@/reporting';

import { SelfHostedScreen } from './SelfHostedScreen';
import { CollectionStack, SelfHostedStack } from './SelfHostedStacks';

// What editors leave empty comes as null.
const button = (text: string, action: string, link: string | null = null) => ({
  ...{ blockType: 'button', text, action, link, variant: null, accessibilityLabel: null },
});
const words = (text: string, marks = {}) => ({ type: 'li', children: [{ text, ...marks }] });

const page = {
  config: { slug: 'about', headerColour: null, backgroundColour: null },
  contentBlocks: [
    { blockType: 'of tomorrow' },
    { blockType: 'text', content: 'About', variant: 'headline' },
    { blockType: 'arc-section', contentBlocks: [{ blockType: 'text', content: 'Inside', variant: 'no such variant' }] },
    {
      blockType: 'rich-text',
      content: [
        null,
        {
          type: 'ol',
          children: [
            words('first', { bold: true, italic: true }),
            words('second', { underline: true, strikethrough: true }),
            { type: 'li', children: [{ type: 'link', url: 'https://example.org/help', children: [{ text: 'Help' }] }] },
          ],
        },
        { type: 'ul', children: [words('a card'), { type: 'indent', children: [{ text: 'or two' }] }] },
        { type: 'blockquote', children: [{ text: 'It just works' }] },
        { children: [{ text: 'Read ' }, { type: 'link', url: 'https://example.org/', children: [{ text: 'More' }] }] },
      ],
    },
    button('List', 'link', `${WEB_BASE_URL}/GB/en-GB/lists/summer`),
    button('Start', 'link', `${WEB_BASE_URL}/GB/en-GB/home`),
    button('Home', 'home'),
    button('Write', 'link', 'mailto:help@example.org'),
    { blockType: 'apple-pay-button' },
    { blockType: 'curved-image-block', url: 'cover' },
    { blockType: 'image-block', url: 'map', alt: 'Where we are', width: null, height: null },
  ],
  footerBlock: [button('Back', 'back'), button('Never shown', 'back')],
};

const short = { config: { slug: 'success' }, contentBlocks: [{ blockType: 'text', content: 'No more than this' }] };

const pages = [null, {}, page, short];

const open = (
  slug = 'about',
  served: unknown = pages,
  answer = (): object | number => ({ docs: [{ pages: served }] }),
) =>
  openRoute(
    {
      'self-hosted/_layout': CollectionStack,
      'self-hosted/[collection]/_layout': SelfHostedStack,
      'self-hosted/[collection]/[slug]': SelfHostedScreen,
    },
    `/self-hosted/apple-pay/${slug}`,
    {
      'GET cms/api/self-hosted-screens': answer,
      'GET cms/api/globals/apple-pay-campaign-settings/GB': { campaignId: 'wallet & more' },
    },
  );

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const openOutside = jest.spyOn(opener, 'open').mockResolvedValue();
beforeEach(() => jest.clearAllMocks());

it('shows what it knows of a page', async () => {
  await open();
  expect(sent[0]?.params.where).toMatchObject({ slug: { equals: 'apple-pay' } });
  for (const text of ['Inside', '1.', 'first', '2.', '3.', 'or two', 'It just works', 'Back'])
    expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getAllByText('•')).toHaveLength(2);
  expect(screen.getByLabelText('Where we are')).toHaveProp('recyclingKey', 'map');
  expect(screen.UNSAFE_queryAllByProps({ recyclingKey: 'cover' })).not.toEqual([]);
  expect(screen.getByText('About')).toHaveStyle({ fontSize: theme.textVariants.headline.fontSize });
  expect(screen.getByText('first')).toHaveStyle({ fontWeight: 'bold', fontStyle: 'italic' });
  expect(screen.getByText('second')).toHaveStyle({ textDecorationLine: 'line-through' });
  expect(screen.queryByText('Never shown')).toBeNull();
});

it('labels without a fill can be read on any ground', async () => {
  const plain = (text: string) => ({ ...button(text, 'home'), variant: 'secondary' });
  const lightPart = { blockType: 'arc-section', backgroundColour: '#FFFFFF', contentBlocks: [plain('On white')] };
  const config = { slug: 'dark', backgroundColour: '#282828' };
  await open('dark', [
    { config, contentBlocks: [plain('On black'), lightPart], footerBlock: [button('Back', 'back')] },
  ]);
  for (const [text, color] of Object.entries({ 'On black': 'white', 'On white': 'black', Back: 'white' } as const))
    expect(screen.getByText(text)).toHaveStyle({ color: theme.colors[color] });
});

it.each([
  ['List', '/lists/summer', 'link'],
  ['Start', '/', 'link'],
  ['Home', '/', 'back to quorvex'],
  ['Back', '/', 'back'],
  ['Write', '/self-hosted/apple-pay/about', undefined],
])('“%s” leads to %s', async (text, path, contentName) => {
  const app = await open();
  fireEvent.press(screen.getByText(text));
  expect(app.getPathname()).toBe(path);
  expect(trackEvent.mock.calls.map(([event]) => event.contentName)).toEqual(contentName ? [contentName] : []);
});

it.each([
  ['More', 'https://example.org/'],
  ['Help', 'https://example.org/help'],
  ['Set up Apple Pay', `${WALLET_BASE_URL}/setup?cid=wallet%20%26%20more`],
])('“%s” opens outside the app', async (text, address) => {
  await open();
  fireEvent.press(screen.getByText(text));
  expect(openOutside.mock.calls.map(([opened]) => opened)).toEqual([address]);
});

it('looks into the wallet until the member leaves', async () => {
  const look = jest.spyOn(ApplePay, 'canMakePayments');
  await open();
  fireEvent.press(screen.getByText('Set up Apple Pay'));
  await settleRoute();
  expect(look).toHaveBeenCalled();
  await act(async () => router.dismissTo('/'));
  look.mockClear();
  await settleRoute();
  await settleRoute();
  expect(look).not.toHaveBeenCalled();
});

it('leads on to the next page once the wallet is set up', async () => {
  jest.spyOn(ApplePay, 'canMakePayments').mockResolvedValueOnce('ineligible');
  await open();
  fireEvent.press(screen.getByText('Set up Apple Pay'));
  for (let seconds = 0; seconds < 2; seconds++) await settleRoute();
  expect(screen.getByText('No more than this')).toBeTruthy();
});

it.each([
  ['success', pages, 'No more than this'],
  ['nope', pages, 'Page not found'],
  ['success', 'no pages', 'Page not found'],
])('the page “%s”', async (slug, served, text) => {
  await open(slug, served);
  expect(screen.getByText(text)).toBeTruthy();
});

it('waits for a page, says when it can’t be reached, tries again, and keeps it', async () => {
  let fail = () => {};
  let answer: object | number = new Promise<number>((resolve) => (fail = () => resolve(500)));
  await open('success', pages, () => answer);
  expect(screen.queryByText('Page not found')).toBeNull();
  answer = 500;
  fail();
  await settleRoute();
  answer = new Promise(() => {});
  fireEvent.press(screen.getByText('Try again'));
  // Such a request may hang: before long, the member can press once more.
  expect(screen.queryByText('Try again')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  answer = { docs: [{ pages }] };
  fireEvent.press(screen.getByText('Try again'));
  await settleRoute();
  answer = new Promise<number>((resolve) => (fail = () => resolve(500)));
  void queryClient.refetchQueries();
  await settleRoute();
  expect(screen.queryByLabelText('Loading')).toBeNull(); // the page needs the room
  fail();
  await settleRoute();
  expect(screen.getByText('No more than this')).toBeTruthy();
  expect(screen.queryByText('Try again')).toBeNull();
});
