import { WEB_BASE_URL } from '@/config';
import { useAuth0Store } from '@/identity';
import { apiClient, cookieManager } from '@/network';

import { prepareWebviewCookies, registerWebView } from './webViewCookies';

const names = async () => Object.keys(await cookieManager.get(WEB_BASE_URL)).sort();

const exchange = jest.spyOn(apiClient, 'get').mockImplementation(async () => {
  for (const name of ['auth', 'auth-legacy']) await cookieManager.set(WEB_BASE_URL, { name, value: 'new' });
  return {};
});

beforeEach(() => {
  exchange.mockClear();
  useAuth0Store.setState({ sub: 'auth0|ada' });
});

it('signs the member in for a page, until the last web view has closed', async () => {
  const [closeFirst, closeSecond] = [registerWebView(), registerWebView()];
  await prepareWebviewCookies(() => false);
  expect(exchange.mock.lastCall?.[1]?.headers).toEqual({ 'X-PRIVATE-USE-AUTH': 'auth0|ada' });
  expect(await names()).toEqual(['GotApp', 'auth', 'auth-legacy']);

  closeSecond();
  expect(await names()).toEqual(['GotApp', 'auth', 'auth-legacy']);
  closeFirst();
  expect(await names()).toEqual([]);
});

it('leaves nothing behind when the web view closes during the exchange', async () => {
  const close = registerWebView();
  let isClosed = false;
  exchange.mockImplementationOnce(async () => {
    close();
    isClosed = true;
    await cookieManager.set(WEB_BASE_URL, { name: 'auth', value: 'late' });
    return {};
  });
  await prepareWebviewCookies(() => isClosed);
  expect(await names()).toEqual([]);
});

it.each([
  ['nobody is signed in', () => useAuth0Store.setState({ sub: null }), 0],
  ['the exchange fails', () => exchange.mockRejectedValueOnce(new Error('refused')), 1],
])('still tells a page that it stands in the app when %s', async (_, arrange, requests) => {
  arrange();
  await prepareWebviewCookies(() => false);
  expect(exchange).toHaveBeenCalledTimes(requests);
  expect(await names()).toEqual(['GotApp']);
});
