import { renderHook } from '@testing-library/react-native';
import { router } from 'expo-router';

import { WEB_BASE_URL } from '@/config';
import { signIn } from '@/testing/services';
import { appState } from '@/platform/app-state';
import { recorded } from '@/platform/stand-in';

import { usePushAccessUrl } from './usePushAccessUrl';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});
const isActive = jest.spyOn(appState, 'current');
const probe = jest.spyOn(globalThis, 'fetch');
const onError = jest.fn();

const opened = () => recorded.filter(({ service }) => service === 'opener').map(({ args }) => args);
const pushAccessUrl = () => renderHook(() => usePushAccessUrl({ host: 'Harbour', onError })).result.current;

const SHOP = 'https://shop.example/a';

const answer = (status: number, location?: string) =>
  ({ status, url: SHOP, headers: new Headers(location ? { Location: location } : {}) }) as Response;

beforeEach(() => {
  signIn('ada');
  jest.clearAllMocks();
  recorded.splice(0);
  isActive.mockReturnValue('active');
});

it.each([
  ['a screen of the app', '/partners/1/view', ['/partners/1/view'], []],
  ['a page without a scheme', '//shop.example/a', [], [{ address: SHOP }]],
  ['nothing', undefined, [], []],
])('opens %s', async (_, link, screens, pages) => {
  await pushAccessUrl()(link);
  expect(push.mock.calls.map(([href]) => href)).toEqual(screens);
  expect(opened()).toEqual(pages);
  expect(onError).not.toHaveBeenCalled();
});

it.each([
  ['its redirect', answer(302, `${WEB_BASE_URL}/partners/1/view`), '/partners/1/view'],
  ['itself', answer(200), expect.objectContaining({ pathname: '/webview/[route]' })],
  ['no screen', answer(302, 'mailto:a@shop.example'), undefined],
  ['an error', answer(404, `${WEB_BASE_URL}/partners/1/view`), undefined],
])('a link for the app that leads to %s', async (_, response, screen) => {
  probe.mockResolvedValue(response);
  await pushAccessUrl()(SHOP, true);
  expect(push.mock.calls).toEqual(screen ? [[screen]] : []);
  expect(opened()).toHaveLength(screen ? 0 : 1);
});

it.each([
  ['https://shop.quorvex.localhost/a', 'Bearer token'],
  ['http://shop.quorvex.localhost/a', undefined],
  [SHOP, undefined],
])('looks where %s leads first, with the token: %s', async (link, Authorization) => {
  probe.mockResolvedValue(answer(200));
  await pushAccessUrl()(link, true);
  const headers = { 'qx-source': 'app', Authorization };
  expect(probe).toHaveBeenCalledWith(link, expect.objectContaining({ headers, redirect: 'manual' }));
});

it('says so when a shop never answers, and opens it at the next press', async () => {
  jest.spyOn(AbortSignal, 'timeout').mockReturnValueOnce(AbortSignal.abort());
  probe.mockImplementation((_, init) => (init?.signal?.aborted ? Promise.reject(new Error()) : new Promise(() => {})));
  const open = pushAccessUrl();
  await open(SHOP, true);
  expect(onError).toHaveBeenCalledTimes(1);
  await open(SHOP);
  expect(opened()).toHaveLength(1);
});

it('leads nowhere once the card has closed', async () => {
  let arrive = () => {};
  probe.mockReturnValue(new Promise((resolve) => (arrive = () => resolve(answer(302, `${WEB_BASE_URL}/lists/1`)))));
  const { result, unmount } = renderHook(() => usePushAccessUrl({ host: 'Harbour', onError }));
  const opening = result.current(SHOP, true);
  unmount();
  arrive();
  await opening;
  expect([push.mock.calls, opened()]).toEqual([[], []]);
});

it('opens one page at a time, and none in the background', async () => {
  const open = pushAccessUrl();
  await Promise.all([open(SHOP), open(SHOP)]);
  expect(opened()).toHaveLength(1);
  isActive.mockReturnValue('background');
  await open(SHOP);
  expect(opened()).toHaveLength(1);
  isActive.mockReturnValue('active');
  await open(SHOP);
  expect(opened()).toHaveLength(2);
});
