import { cookieStore } from '@/platform/cookies';

import { QXTIDTuple, cookieManager } from './cookieManager';
import { AD_SERVER_ORIGIN, SECOND_ORIGIN, WEB_ORIGIN } from './origins';

const SERVICE = WEB_ORIGIN.replace('https://', 'https://account.');
const valuesAt = async (url: string) =>
  Object.fromEntries(Object.entries(await cookieManager.get(url)).map(([name, { value }]) => [name, value]));

beforeEach(() => cookieManager.clearAll());
afterEach(() => jest.restoreAllMocks());

it.each([
  ['two in one value', 'a=1; Expires=Wed, 21 Oct 2065 07:28:00 GMT, b=%20', { a: '1', b: '%20', old: '0' }, 'a b'],
  ['"Max-Age" first', 'a=1; Max-Age=60; Expires=Thu, 01 Jan 1970 00:00:00 GMT', { a: '1', old: '0' }, 'a'],
  ['"Max-Age=0" removes', ['old=; Max-Age=0', 'a=1'], { a: '1' }, 'old a'],
])('stores what an answer sets: %s', async (_, setCookie, values, told) => {
  await cookieManager.set(SERVICE, { name: 'old', value: '0' });
  const stored: string[] = [];
  await cookieManager.setFromResponse(SERVICE, setCookie, ({ name }) => stored.push(name));
  expect(await valuesAt(SERVICE)).toEqual(values);
  expect(stored.join(' ')).toBe(told);
});

it('a service’s cookie for the whole site reaches its pages, as protected as the service wants', async () => {
  const setCookie = 'a=1; Domain=quorvex.localhost; Path=/; HttpOnly; Secure, b=2; Path=/';
  await cookieManager.setFromResponse(SERVICE, setCookie);
  const { a, ...others } = await cookieManager.get(WEB_ORIGIN);
  expect(a).toMatchObject({ value: '1', path: '/', httpOnly: true, secure: true });
  expect(others).toEqual({});
});

it('a lasting cookie set by "Max-Age" alone outlives a restart', async () => {
  await cookieManager.setFromResponse(SERVICE, 'a=1; Max-Age=3600');
  const { expires } = (await cookieManager.get(SERVICE)).a!;
  expect(Date.parse(expires!) - Date.now()).toBeGreaterThan(3_500_000);
});

it.each([
  ['as it was', { domain: '.quorvex.localhost', path: '/', expires: '2065-10-21T07:28:00.000Z' }],
  ['for a year, when the system doesn’t tell how long it lasts', undefined],
])('clears all but the tracking cookie, which stays %s', async (_, attributes) => {
  const [url, name] = QXTIDTuple;
  const cookie = { name, value: 'v-1', ...attributes };
  await cookieManager.set(url, cookie);
  await cookieManager.set(url, { name: 'auth', value: 'secret' });
  if (!attributes) jest.spyOn(cookieStore, 'get').mockResolvedValueOnce({ [name]: { name, value: 'v-1' } });
  await cookieManager.clearAll({ preserve: [QXTIDTuple] });

  const left = await cookieManager.get(url);
  expect(Object.keys(left)).toEqual([name]);
  expect(left[name]).toMatchObject(cookie);
  expect(Date.parse(left[name]!.expires!)).toBeGreaterThan(Date.now() + 300 * 86_400_000);
});

it('shows the cookies of all known sites, the ad server’s last, without one that can’t be read', async () => {
  await cookieManager.set(WEB_ORIGIN, { name: 'same', value: 'site' });
  await cookieManager.set(AD_SERVER_ORIGIN, { name: 'same', value: 'ads' });
  const get = cookieStore.get;
  jest
    .spyOn(cookieStore, 'get')
    .mockImplementation((url) => (url === SECOND_ORIGIN ? Promise.reject(new Error('broken')) : get(url)));
  const { nonWebkit } = await cookieManager.getAllStores();
  expect(nonWebkit).toEqual({ same: expect.objectContaining({ value: 'ads', domain: '.ads.localhost' }) });
});
