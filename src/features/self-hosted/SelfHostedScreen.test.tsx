import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { openRoute, settleRoute } from '@/testing/openRoute';
import { WALLET_BASE_URL, WEB_BASE_URL } from '@/config';
import { ApplePay } from '@/features/wallet';
import { opener } from '@/platform/opener';
import { segment } from '@/reporting';

import { SelfHostedScreen } from './SelfHostedScreen';
import { CollectionStack, SelfHostedStack } from './SelfHostedStacks';

const button = (text: string, action: string, link?: string) => ({ blockType: 'button', text, action, link });
const words = (text: string, marks = {}) => ({ type: 'li', children: [{ text, ...marks }] });

const page = {
  config: { slug: 'about' },
  contentBlocks: [
    { blockType: 'of tomorrow' },
    { blockType: 'arc-section', contentBlocks: [{ blockType: 'text', content: 'Inside', variant: 'no such variant' }] },
    {
      blockType: 'rich-text',
      content: [
        null,
        { type: 'ol', children: [words('first'), words('second', { underline: true, strikethrough: true })] },
        { type: 'link', url: 'https://example.org/', children: [{ text: 'More' }] },
      ],
    },
    button('List', 'link', `${WEB_BASE_URL}/GB/en-GB/lists/summer`),
    button('Home', 'home'),
    button('Write', 'link', 'mailto:help@example.org'),
    { blockType: 'apple-pay-button' },
  ],
  footerBlock: [button('Back', 'back'), button('Never shown', 'back')],
};

const short = { config: { slug: 'short' }, contentBlocks: [{ blockType: 'text', content: 'No more than this' }] };

const pages = [null, {}, page, short];

const open = (slug = 'about', served: unknown = pages) =>
  openRoute(
    {
      'self-hosted/_layout': CollectionStack,
      'self-hosted/[collection]/_layout': SelfHostedStack,
      'self-hosted/[collection]/[slug]': SelfHostedScreen,
    },
    `/self-hosted/help/${slug}`,
    {
      'GET cms/api/self-hosted-screens': { docs: [{ pages: served }] },
      'GET cms/api/globals/apple-pay-campaign-settings/GB': { campaignId: 'wallet & more' },
    },
  );

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const openOutside = jest.spyOn(opener, 'open').mockResolvedValue();
beforeEach(() => jest.clearAllMocks());

it('shows what it knows of a page', async () => {
  await open();
  for (const text of ['Inside', '1.', 'first', '2.', 'Back']) expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getByText('second')).toHaveStyle({ textDecorationLine: 'line-through' });
  expect(screen.queryByText('Never shown')).toBeNull();
});

it.each([
  ['List', '/lists/summer', 'link'],
  ['Home', '/', 'back to quorvex'],
  ['Back', '/', 'back'],
  ['Write', '/self-hosted/help/about', undefined],
])('“%s” leads to %s', async (text, path, contentName) => {
  const app = await open();
  fireEvent.press(screen.getByText(text));
  expect(app.getPathname()).toBe(path);
  expect(trackEvent.mock.calls.map(([event]) => event.contentName)).toEqual(contentName ? [contentName] : []);
});

it.each([
  ['More', 'https://example.org/'],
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

it.each([
  ['short', pages, 'No more than this'],
  ['nope', pages, 'Page not found'],
  ['short', 'no pages', 'Page not found'],
])('the page “%s”', async (slug, served, text) => {
  await open(slug, served);
  expect(screen.getByText(text)).toBeTruthy();
});
