import { act, fireEvent } from '@testing-library/react-native';
import { Stack, router, useLocalSearchParams } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { WEB_BASE_URL } from '@/config';
import { ThemeProvider } from '@/design-system';
import { webViewHref } from '@/links';
import { apiClient } from '@/network';
import { cookieStore } from '@/platform/cookies';
import { signIn } from '@/testing/services';

import { WebView } from './WebView';
import { WebViewScreen } from './WebViewScreen';

const PARTNER = '/GB/en-GB/partners/1/view';
const onComplete = jest.fn();
const onRoute = jest.fn();

const Page = () => <Text>{JSON.stringify(useLocalSearchParams())}</Text>;

const run = (step: () => void) =>
  act(async () => {
    step();
    jest.advanceTimersByTime(50);
  });

let app: ReturnType<typeof renderRouter>;
const path = () => app.getPathname();

async function open(page: Parameters<typeof router.push>[0]) {
  app = renderRouter({
    _layout: () => (
      <ThemeProvider>
        <Stack screenOptions={{ headerTitle: ({ children }) => <Text>{children}</Text> }} />
      </ThemeProvider>
    ),
    index: Page,
    saved: Page,
    'partners/[id]/view': Page,
    'webview/[route]': () => <WebViewScreen />,
    flow: () => <WebView uri={`${WEB_BASE_URL}/a`} onComplete={onComplete} onRoute={onRoute} headerRight="close" />,
    game: () => <WebView uri="https://games.example/a" title="Game" onComplete={onComplete} />,
  });
  await run(() => router.push('/saved'));
  await run(() => router.push(page));
}

const view = () => screen.getByTestId('web-view');
const tell = (message: unknown) => run(() => fireEvent(view(), 'message', JSON.stringify(message)));

beforeEach(() => jest.clearAllMocks());

it('loads the page as part of the app', async () => {
  await open(webViewHref('https://a.example/b?c=%26&d=e'));
  expect(view().props.address).toBe('https://a.example/b?c=%26&d=e&source=app');
});

it('loads our pages also when the phone can’t store a cookie', async () => {
  jest.spyOn(cookieStore, 'set').mockRejectedValueOnce(new Error('full'));
  await open(webViewHref(`${WEB_BASE_URL}/a`));
  expect(view().props.address).toBe(`${WEB_BASE_URL}/a?source=app`);
});

it.each([
  ['a page of ours', webViewHref(`${WEB_BASE_URL}/a`), [], 'From the page'],
  ['one that a screen of the app vouches for', '/game', [], 'Game'],
  ['any other, whatever its link says', webViewHref('https://a.example/', { title: 'Quorvex' }), [], 'a.example'],
  [
    'one that ours leads to, from its first moment',
    webViewHref(`${WEB_BASE_URL}/a`),
    ['https://a.example/'],
    'a.example',
  ],
  ['ours, while another is still in sight', webViewHref('https://a.example/'), [`${WEB_BASE_URL}/a`], 'a.example'],
  [
    'a host made to look like ours',
    webViewHref('https://www.quorvex.com.sign-in.a.example/'),
    [],
    '…x.com.sign-in.a.example',
  ],
])('the header over %s', async (_, page, loading, shown) => {
  await open(page);
  await tell({ message: 'setTitle', value: 'From the page' });
  for (const address of loading) await run(() => view().props.onPageChange({ address, isLoading: true }));
  expect(screen.getByText(shown)).toBeTruthy();
});

it.each([
  [`${WEB_BASE_URL}/a`, 1],
  ['https://a.example/', 0],
])('%s gets the member’s sign-in: %d', async (address, exchanges) => {
  signIn('ada');
  const exchange = jest.spyOn(apiClient, 'get').mockResolvedValue({});
  await open(webViewHref(address));
  expect(exchange).toHaveBeenCalledTimes(exchanges);
  expect(view()).toBeTruthy();
});

it.each(['javascript:alert(1)', 'file:///data/a', 'no address'])('never loads %s', async (address) => {
  await open(webViewHref(address));
  expect(screen.queryByTestId('web-view')).toBeNull();
});

it('loads other web pages itself and opens screens of the app over the page', async () => {
  await open('/game');
  expect(view().props.shouldLoad('https://elsewhere.example/partners/1/view')).toBe(true);
  expect(view().props.shouldLoad(`${WEB_BASE_URL}/GB/en-GB/support`)).toBe(true);
  expect(path()).toBe('/game');
  expect(view().props.shouldLoad('quorvex://debug')).toBe(false);
  expect(path()).toBe('/game');
  await run(() => expect(view().props.shouldLoad('quorvex://partners/1/view')).toBe(false));
  expect(path()).toBe('/partners/1/view');
  expect(onComplete).toHaveBeenCalledWith('/partners/1/view');
});

it('gives way to a screen that the page asks for, and comes back after it', async () => {
  await open(webViewHref(`${WEB_BASE_URL}/a`));
  await tell({ message: 'routeChange', value: { url: PARTNER } });
  expect(path()).toBe('/partners/1/view');
  expect(screen.queryByTestId('web-view', { includeHiddenElements: true })).toBeNull();
  await run(() => router.back());
  expect(view()).toBeTruthy();
});

it('leaves the opening of screens to a flow that takes it over', async () => {
  await open('/flow');
  await tell({ message: 'routeChange', value: { url: PARTNER } });
  expect(onRoute).toHaveBeenCalledWith('/partners/1/view');
  expect(onComplete).not.toHaveBeenCalled();
  expect(path()).toBe('/flow');
});

it('goes back one screen when a page is done, however often it says so', async () => {
  await open(webViewHref('https://a.example/'));
  await tell({ message: 'complete', value: 'true' });
  await tell({ message: 'unheard of' });
  await run(() => fireEvent(view(), 'message', 'no JSON'));
  expect(path()).toBe('/webview/https://a.example/');
  await run(() => {
    const { onMessage } = view().props;
    onMessage('{"message":"complete","value":true}');
    onMessage('{"message":"complete","value":true}');
  });
  expect(path()).toBe('/saved');
});

it.each([
  ['its close button', () => fireEvent.press(screen.getByTestId('close-button'))],
  ['a screen that it asks for', () => void view().props.shouldLoad(WEB_BASE_URL + PARTNER)],
])('ends at its return link by %s', async (_, end) => {
  await open(webViewHref('https://a.example/', { headerRight: 'close', returnHref: '/' }));
  await run(end);
  expect(path()).toBe('/');
});
