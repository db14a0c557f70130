import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent } from '@testing-library/react-native';
import { Stack, router, useLocalSearchParams } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { WEB_BASE_URL, userAgent } from '@/config';
import { GestureProvider, ThemeProvider } from '@/design-system';
import { webViewHref } from '@/links';
import { useGetMemberAccount } from '@/member';
import { apiClient, queryClient } from '@/network';
import { cookieStore } from '@/platform/cookies';
import { recorded, steer } from '@/platform/stand-in';
import type { WebViewProps } from '@/platform/web-view';
import { signIn } from '@/testing/services';

import { WebView } from './WebView';
import { WebViewScreen } from './WebViewScreen';

const mockHandle = { goBack: jest.fn(), goForward: jest.fn(), stopLoading: jest.fn() };

jest.mock('@/platform/web-view', () => {
  const { WebView: View } = jest.requireActual('@/platform/web-view');
  function Controlled({ ref, ...props }: WebViewProps) {
    jest.requireActual('react').useImperativeHandle(ref, () => mockHandle);
    return <View {...props} />;
  }
  return { WebView: Controlled };
});

const PARTNER = '/GB/en-GB/partners/1/view';
const onComplete = jest.fn();
const onRoute = jest.fn();

const Page = () => <Text>{JSON.stringify(useLocalSearchParams())}</Text>;

function Account() {
  useGetMemberAccount();
  return null;
}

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
      <QueryClientProvider client={queryClient}>
        <ThemeProvider>
          <GestureProvider>
            <Stack screenOptions={{ headerTitle: ({ children }) => <Text>{children}</Text> }} />
          </GestureProvider>
        </ThemeProvider>
      </QueryClientProvider>
    ),
    index: Page,
    saved: Page,
    account: Account,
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
  expect(view().props).toMatchObject({ address: 'https://a.example/b?c=%26&d=e&source=app', userAgent });
  ['close-button', 'web-view-back'].forEach((button) => expect(screen.queryByTestId(button)).toBeNull());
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
  ['one that ours leads to', webViewHref(`${WEB_BASE_URL}/a`), ['https://a.example/'], 'a.example'],
  [
    'a host made to look like ours',
    webViewHref('https://www.quorvex.com.sign-in.a.example/'),
    [],
    '…x.com.sign-in.a.example',
  ],
])('the header over %s', async (_, page, later, shown) => {
  await open(page);
  await tell({ message: 'setTitle', value: 'From the page' });
  for (const address of later) await run(() => view().props.onPageChange({ address }));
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

it('shows our pages before the member loses patience with a service that never signs them in', async () => {
  signIn('ada');
  jest
    .spyOn(apiClient, 'get')
    .mockImplementationOnce((_, { timeout = 30_000 } = {}) => new Promise((__, end) => void setTimeout(end, timeout)));
  await open(webViewHref(`${WEB_BASE_URL}/a`));
  expect(screen.queryByTestId('web-view')).toBeNull(); // it would take the member for a visitor
  await run(() => jest.advanceTimersByTime(15_000));
  expect(view()).toBeTruthy();
});

it('shows the page of the last link, also when that of the first is ready later', async () => {
  signIn('ada');
  let signInWeb = () => {};
  jest.spyOn(apiClient, 'get').mockReturnValueOnce(new Promise<void>((resolve) => (signInWeb = resolve)));
  await open(webViewHref(`${WEB_BASE_URL}/a`));
  await run(() => router.dismissTo(webViewHref('https://a.example/')));
  await run(() => signInWeb());
  expect(view().props.address).toBe('https://a.example/?source=app');
});

it.each(['javascript:alert(1)', 'file:///data/a', 'no address'])('never loads %s', async (address) => {
  await open(webViewHref(address));
  expect(screen.queryByTestId('web-view')).toBeNull();
});

it('loads other web pages itself and opens screens of the app over the page', async () => {
  await open('/game');
  expect(view().props.shouldLoad('https://elsewhere.example/partners/1/view')).toBe(true);
  expect(view().props.shouldLoad('about:blank')).toBe(true);
  expect(view().props.shouldLoad(`${WEB_BASE_URL}/GB/en-GB/support`)).toBe(true);
  expect(path()).toBe('/game');
  expect(view().props.shouldLoad('quorvex://debug')).toBe(false);
  expect(path()).toBe('/game');
  await run(() => expect(view().props.shouldLoad('quorvex://partners/1/view')).toBe(false));
  expect(path()).toBe('/partners/1/view');
  expect(onComplete).toHaveBeenCalledWith('/partners/1/view');
});

it('a page starts another app only within half a minute of a touch', async () => {
  steer({ device: { opener: 'works' } });
  await open('/game');
  const opened = () => recorded.splice(0).filter(({ service }) => service === 'opener').length;
  const follow = () => run(() => expect(view().props.shouldLoad('shop://www.quorvex.localhost/lists/x')).toBe(false));
  await follow();
  expect(opened()).toBe(0);
  fireEvent(view(), 'startShouldSetResponderCapture', { nativeEvent: {} });
  await run(() => jest.advanceTimersByTime(29_000));
  await follow();
  expect(opened()).toBe(1);
  await run(() => jest.advanceTimersByTime(1000));
  await follow();
  expect(opened()).toBe(0);
  expect(path()).toBe('/game');
});

it('shows a page also when it stands for a screen of the app', async () => {
  await open(webViewHref(WEB_BASE_URL + PARTNER));
  expect(view().props.shouldLoad(view().props.address)).toBe(true);
});

it('gives way to a screen that the page asks for, and comes back after it', async () => {
  await open(webViewHref(`${WEB_BASE_URL}/a`));
  await tell({ message: 'routeChange', value: { url: 'https://elsewhere.example/' } });
  expect(view()).toBeTruthy();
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

it('leads through the pages that it has shown', async () => {
  await open(webViewHref('https://a.example/', { showNavigation: 'true' }));
  const [back, forward] = ['web-view-back', 'web-view-forward'].map(
    (id) => () => fireEvent.press(screen.getByTestId(id)),
  );
  const show = (history: object) =>
    run(() => view().props.onPageChange({ address: 'https://a.example/b', ...history }));
  const calls = () => [mockHandle.goBack, mockHandle.goForward].map(({ mock }) => mock.calls.length);
  const pressBothTwice = () => run(() => [back, back, forward, forward].forEach((press) => press?.()));
  await pressBothTwice();
  expect(calls()).toEqual([0, 0]);
  await show({ canGoBack: true, canGoForward: false });
  await pressBothTwice();
  expect(calls()).toEqual([2, 0]);
  await show({ canGoBack: false, canGoForward: true });
  await pressBothTwice();
  expect(calls()).toEqual([2, 2]);
});

it('offers another try when a page keeps the member waiting', async () => {
  await open(webViewHref('https://a.example/'));
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  expect(screen.queryByText('Try again')).toBeNull();
  await run(() => jest.advanceTimersByTime(20_000));
  expect(screen.queryByLabelText('Loading')).toBeNull();
  const silentPage = view();
  await run(() => fireEvent.press(screen.getByText('Try again')));
  expect(screen.queryByText('Try again')).toBeNull();
  expect(view()).not.toBe(silentPage); // another one loads in its place
  await run(() => view().props.onLoading(false));
  await run(() => jest.advanceTimersByTime(20_000));
  expect(screen.queryByLabelText('Loading')).toBeNull();
  expect(screen.queryByText('Try again')).toBeNull();
});

it('another try signs the member in before it loads the page', async () => {
  signIn('ada');
  const exchange = jest.spyOn(apiClient, 'get').mockRejectedValueOnce(new Error('down'));
  await open(webViewHref(`${WEB_BASE_URL}/a`));
  await run(() => jest.advanceTimersByTime(20_000));
  let signInWeb = () => {};
  exchange.mockReturnValueOnce(new Promise<void>((resolve) => (signInWeb = resolve)));
  await run(() => fireEvent.press(screen.getByText('Try again')));
  expect(screen.queryByTestId('web-view')).toBeNull();
  await run(() => signInWeb());
  expect(view()).toBeTruthy();
});

it.each([
  ['https://a.example/', `${WEB_BASE_URL}/b?auth=THEIRS&c=d`, `/webview/${WEB_BASE_URL}/b?c=d`],
  ['https://a.example/', 'https://b.example/?auth=OWN', undefined],
  ['https://a.example/', `${WEB_BASE_URL}/b?c=d`, undefined],
  [`${WEB_BASE_URL}/a`, `${WEB_BASE_URL}/b?auth=OURS`, undefined],
])('from %s to %s, a sign-in of a stranger never gets to a page of ours', async (page, link, openedApart) => {
  await open(webViewHref(`${WEB_BASE_URL}/a`));
  await run(() => view().props.onPageChange({ address: page }));
  const before = path();
  await run(() => expect(view().props.shouldLoad(link)).toBe(openedApart === undefined));
  expect(decodeURIComponent(path())).toBe(openedApart ?? decodeURIComponent(before));
});

it('asks anew for the account when it closes, as the page may have changed it', async () => {
  const get = jest.spyOn(apiClient, 'get').mockResolvedValue({ data: { id: 'ada', state: 'Verified' }, headers: {} });
  await open('/account');
  await run(() => router.push(webViewHref('https://a.example/')));
  get.mockClear();
  await tell({ message: 'complete', value: true });
  expect(get.mock.calls).toEqual([[expect.stringMatching(/account\/member$/), expect.anything()]]);
});

it('opens a window that the page asks for, with the member’s sign-in only for a page of ours in sight', async () => {
  await open(webViewHref(`${WEB_BASE_URL}/a`));
  recorded.splice(0);
  await run(() => view().props.onOpenWindow(`${WEB_BASE_URL}/b`));
  await run(() => view().props.onPageChange({ address: 'https://a.example/' }));
  await run(() => view().props.onOpenWindow(`${WEB_BASE_URL}/b`));
  const opened = recorded.filter(({ service }) => service === 'opener').map(({ args }) => args);
  expect(opened).toEqual([{ address: `${WEB_BASE_URL}/b?auth=…` }, { address: `${WEB_BASE_URL}/b` }]);
  await run(() => view().props.onOpenWindow('/saved'));
  expect(path()).toMatch(/^\/webview/); // not a screen that links may open
  await run(() => view().props.onOpenWindow('/partners/1/view'));
  expect(path()).toBe('/partners/1/view');
});
