import { type AxiosAdapter, AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { ACCOUNT_API_BASE_URL, EXCHANGE_CODE_SCOPE, TOKEN_AUDIENCE } from '@/config';
import { clearCredentials, getApiCredentials, useAuth0Store } from '@/identity';
import { cookieStore } from '@/platform/cookies';
import { recorded } from '@/platform/stand-in';
import { credentialsOf, renewalOf, signIn as signInMember } from '@/testing/members';

import { cookieManager } from '../cookies/cookieManager';
import { setWafToken } from '../firewall/wafToken';
import { queryClient } from '../queries/queryClient';
import { queryKeyFactory } from '../queries/queryKeyFactory';
import { apiClient } from './apiClient';
import { registerApiCredentialsResolver } from './apiCredentialsResolver';

const ADDRESS = `${ACCOUNT_API_BASE_URL}/account/member`;

const service = jest.fn<ReturnType<AxiosAdapter>, Parameters<AxiosAdapter>>();
apiClient.defaults.adapter = service;

const answerTo = (config: InternalAxiosRequestConfig, answer = {}) => ({
  data: {},
  status: 200,
  statusText: '',
  headers: {},
  config,
  ...answer,
});

const sent = () => service.mock.lastCall![0];
const nowS = () => Date.now() / 1000;
const signIn = (exp: number | null = nowS() + 60) =>
  useAuth0Store.setState({ accessToken: 'token-ada', sub: 'auth0|ada', exp });

beforeEach(() => {
  service.mockReset().mockImplementation(async (config) => answerTo(config));
  useAuth0Store.setState({ accessToken: null, sub: null, exp: null });
  registerApiCredentialsResolver(async ({ scope }) => ({ accessToken: `token for ${scope}` }));
});

afterAll(() => queryClient.clear());

describe('the member’s token', () => {
  const forAda = { 'X-PRIVATE-USE-AUTH': 'auth0|ada' };
  const forOther = { 'X-PRIVATE-MRRT-AUDIENCE': TOKEN_AUDIENCE, 'X-PRIVATE-MRRT-SCOPE': EXCHANGE_CODE_SCOPE };

  it.each([
    ['no marker', {}, undefined],
    ['markers of another token alone', forOther, undefined],
    ['"fallback"', { 'X-PRIVATE-USE-AUTH': 'fallback' }, undefined],
    ['the member', forAda, 'Bearer token-ada'],
    ['the member, and half of another token', { ...forAda, 'X-PRIVATE-MRRT-SCOPE': 'x' }, 'Bearer token-ada'],
    ['the member, and another token', { ...forAda, ...forOther }, `Bearer token for ${EXCHANGE_CODE_SCOPE}`],
  ])('with %s', async (_, headers, authorization) => {
    signIn();
    await apiClient.get(ADDRESS, { headers });
    const names = Object.keys(sent().headers).map((name) => name.toLowerCase());
    expect(names.filter((name) => name.startsWith('x-private'))).toEqual([]);
    expect(sent().headers.get('Authorization')).toBe(authorization);
    expect(sent().headers.get('Cache-Control')).toBe(authorization && 'no-store'); // or the phone writes it to its disk
  });

  it.each([
    ['AO_TKN', 'nobody is signed in', () => {}, { 'X-PRIVATE-USE-AUTH': 'required' }],
    ['AO_DFT', 'somebody else is signed in', signIn, { 'X-PRIVATE-USE-AUTH': 'auth0|ben' }],
    ['AO_DFT', 'the request names nobody', signIn, { 'X-PRIVATE-USE-AUTH': '' }],
    ['AO_MRT', 'the other token isn’t allowed', signIn, { ...forAda, ...forOther, 'X-PRIVATE-MRRT-SCOPE': 'all' }],
  ])('nothing is sent (%s) when %s', async (code, _, prepare, headers) => {
    prepare();
    const error: AxiosError = await apiClient.get(ADDRESS, { headers }).catch((reason) => reason);
    expect(error).toMatchObject({ code, isAxiosError: true });
    expect(service).not.toHaveBeenCalled();
  });
});

describe('a token', () => {
  const provider = jest.spyOn(global, 'fetch');
  const ask = () => apiClient.get(ADDRESS, { headers: { 'X-PRIVATE-USE-AUTH': 'auth0|ada' } });
  const sentTokens = () => service.mock.calls.map(([{ headers }]) => headers.get('Authorization'));
  const bearer = (issue: number) => `Bearer ${credentialsOf('ada', { issue }).accessToken}`;

  beforeEach(async () => {
    await clearCredentials();
    provider.mockReset().mockImplementation(async () => renewalOf('ada'));
  });
  afterAll(() => provider.mockRestore());

  it.each([
    ['', 1],
    [', on a slow line by a second try', 2],
  ])('that has ended is renewed first, once for all who wait%s', async (_, tries) => {
    await signInMember('ada', { lastsS: -1 });
    if (tries === 2) provider.mockRejectedValueOnce(new TypeError('Failed to fetch'));
    await Promise.all([ask(), ask()]);
    expect(sentTokens()).toEqual([bearer(2), bearer(2)]);
    expect(provider).toHaveBeenCalledTimes(tries);
  });

  it.each([
    ['can’t be reached', () => {}],
    ['stays silent', () => new Promise<void>((resolve) => setTimeout(resolve, 60_000))],
  ])('that has ended is never sent, nor waited for without end, when its provider %s', async (_, wait) => {
    await signInMember('ada', { lastsS: -1 });
    jest.useFakeTimers();
    provider.mockImplementation(async () => {
      await wait();
      throw new TypeError('Failed to fetch');
    });
    const giveUp = jest.fn();
    void ask().catch(giveUp);
    await jest.advanceTimersByTimeAsync(30_000);
    expect(giveUp).toHaveBeenCalledWith(expect.objectContaining({ code: 'AO_EXP' }));
    expect(service).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(100_000);
    jest.useRealTimers();
  });

  it('that has ended is renewed at once for whoever asks again after a silence', async () => {
    await signInMember('ada', { lastsS: -1 });
    jest.useFakeTimers();
    let isSilent = true;
    provider.mockImplementation(async () => {
      if (!isSilent) return renewalOf('ada');
      await new Promise<void>((resolve) => setTimeout(resolve, 10_000));
      throw new DOMException('signal timed out', 'TimeoutError');
    });
    const giveUp = jest.fn();
    void ask().catch(giveUp);
    await jest.advanceTimersByTimeAsync(10_100);
    expect(giveUp).toHaveBeenCalled();
    isSilent = false;
    void ask();
    await jest.advanceTimersByTimeAsync(100);
    jest.useRealTimers();
    expect(sentTokens()).toEqual([bearer(2)]);
  });

  it('that looks good but is refused is renewed, and the request repeated whole', async () => {
    await signInMember('ada');
    service.mockImplementation(async (config) => {
      if (config.headers.get('Authorization') === bearer(2)) return answerTo(config, { data: 'code' });
      throw new AxiosError('', '', config, null, answerTo(config, { status: 401 }));
    });
    const headers = { 'X-PRIVATE-USE-AUTH': 'auth0|ada' };
    const answers = await Promise.all([1, 2].map((n) => apiClient.post(ADDRESS, { n }, { headers })));
    expect(answers.map(({ data }) => data)).toEqual(['code', 'code']);
    expect(service.mock.calls.map(([{ data }]) => data).sort()).toEqual(['{"n":1}', '{"n":1}', '{"n":2}', '{"n":2}']);
    expect(provider).toHaveBeenCalledTimes(1);
  });

  it('of another audience that is refused is asked for anew', async () => {
    await signInMember('ada');
    let issue = 2;
    provider.mockImplementation(async () => renewalOf('ada', { issue: issue++ }));
    registerApiCredentialsResolver(getApiCredentials);
    service.mockImplementationOnce(async (config) => {
      throw new AxiosError('', '', config, null, answerTo(config, { status: 401 }));
    });
    const forOther = { 'X-PRIVATE-MRRT-AUDIENCE': TOKEN_AUDIENCE, 'X-PRIVATE-MRRT-SCOPE': EXCHANGE_CODE_SCOPE };
    await apiClient.get(ADDRESS, { headers: { 'X-PRIVATE-USE-AUTH': 'auth0|ada', ...forOther } });
    expect(sentTokens()).toEqual([bearer(2), bearer(3)]);
  });

  it('isn’t renewed again and again by a service that refuses every one', async () => {
    jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 100_000);
    await signInMember('ada');
    service.mockImplementation(async (config) => {
      throw new AxiosError('', '', config, null, answerTo(config, { status: 401 }));
    });
    for (let n = 0; n < 3; n += 1) await expect(ask()).rejects.toMatchObject({ response: { status: 401 } });
    expect(provider).toHaveBeenCalledTimes(1);
    expect(service).toHaveBeenCalledTimes(4);
  });
});

describe('cookies', () => {
  beforeEach(async () => {
    await cookieManager.clearAll();
    setWafToken('tok-1');
  });

  it('go out as the app wants: its own, in order, still valid', async () => {
    const past = new Date(0).toISOString();
    await cookieManager.set(ADDRESS, { name: 'temp', value: '1', expires: past });
    await cookieManager.set(ADDRESS, { name: 'QX.TID', value: 't' });
    await cookieManager.set(ADDRESS, { name: 'QX.VID', value: 'v' });
    await cookieManager.set(ADDRESS, { name: 'auth', value: 'secret' });
    await apiClient.get(ADDRESS);
    expect(sent().headers.get('Cookie')).toBe('QX.VID=v; QX.TID=t; aws-waf-token=tok-1');
  });

  it.each([
    ['https://quorvex.localhost/x', 'tok-1', 'aws-waf-token=tok-1'],
    ['https://notquorvex.localhost/x', 'tok-1', undefined],
    ['https://quorvex.localhost/x', 'tok; 1', undefined],
    ['https://quorvex.localhost/x', null, undefined],
  ])('%s gets the firewall’s %s: %s', async (address, token, cookie) => {
    setWafToken(token);
    await apiClient.get(address, { headers: { Cookie: 'mine=1' } });
    expect(sent().headers.get('Cookie')).toBe(cookie);
  });

  it('hold no request back when the phone never answers, and go out again once it does', async () => {
    jest.useFakeTimers();
    jest.spyOn(cookieStore, 'get').mockReturnValue(new Promise(() => {}));
    for (const longestWaitMs of [3000, 100]) {
      const answer = apiClient.get(ADDRESS);
      await jest.advanceTimersByTimeAsync(longestWaitMs);
      expect((await answer).status).toBe(200);
    }
    const late = { 'QX.TID': { name: 'QX.TID', value: 't' } };
    jest
      .spyOn(cookieStore, 'get')
      .mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve(late), 1000)));
    for (const cookies of [undefined, 'QX.TID=t; aws-waf-token=tok-1']) {
      const answer = apiClient.get(ADDRESS);
      await jest.advanceTimersByTimeAsync(1000);
      await answer;
      expect(sent().headers.get('Cookie')).toBe(cookies);
    }
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  it('of an answer are known before the caller sees it, who gets it also without them', async () => {
    const answerWith = (setCookie: string) =>
      service.mockImplementationOnce(async (config) => answerTo(config, { headers: { 'set-cookie': [setCookie] } }));
    const trackingId = () => queryClient.getQueryData(queryKeyFactory.cookies.tid());
    answerWith('QX.TID=t-2; Max-Age=60, other=1');
    await apiClient.get(ADDRESS);
    expect(trackingId()).toBe('t-2');
    expect(Object.keys(await cookieManager.get(ADDRESS))).toEqual(['QX.TID', 'other']);
    answerWith('QX.TID=; Max-Age=0');
    await apiClient.get(ADDRESS);
    expect(trackingId()).toBeNull();

    jest.spyOn(cookieStore, 'set').mockRejectedValueOnce(new Error('broken'));
    answerWith('QX.TID=t-3');
    expect((await apiClient.get(ADDRESS)).status).toBe(200);
  });
});

it('a service that takes a request and never answers isn’t waited for without end', async () => {
  await apiClient.get(ADDRESS);
  expect(sent().timeout).toBeGreaterThan(0);
  expect(sent().timeout).toBeLessThanOrEqual(60_000);
});

it('the page of a hotspot that wants a sign-in is no answer, nor has anything arrived', async () => {
  service.mockImplementation(async (config) => answerTo(config, { data: '\n<!DOCTYPE html><p>Welcome' }));
  const error: AxiosError = await apiClient.post(ADDRESS, {}).catch((reason) => reason);
  expect([error.code, error.response]).toEqual([AxiosError.ERR_NETWORK, undefined]);
});

describe('text from outside in a path', () => {
  const { marketplaceApi, payload } = apiClient;

  it.each([
    ['an ordinary identifier', 'larkfield', '/GB/partners/larkfield'],
    ['a way out of the path', 'a/../../../account/member', '/GB/partners/a%2F..%2F..%2F..%2Faccount%2Fmember'],
    ['the name of another placeholder', '{regionCode}', '/GB/partners/%7BregionCode%7D'],
  ])('%s stays one segment', async (_, partnerId, path) => {
    await marketplaceApi.get('/{regionCode}/partners/{partnerId}', {
      params: { path: { partnerId, regionCode: 'GB' }, size: 3 },
    });
    expect(sent().url).toMatch(new RegExp(`${path}$`));
    expect(sent().params).toEqual({ size: 3 });
  });

  it.each(['', '.', '..', undefined])('"%s" isn’t found, without asking', async (id) => {
    const params = { path: { id } };
    const error: AxiosError = await marketplaceApi.get('/GB/lists/{id}', { params }).catch((reason) => reason);
    expect(error.response?.status).toBe(404);
    const accepting = { params, validateStatus: (status: number) => status === 404 };
    expect(await marketplaceApi.get('/GB/lists/{id}', accepting)).toMatchObject({ status: 404, data: null });
    expect(service).not.toHaveBeenCalled();
  });

  it('the content-management client leaves a placeholder without a value', async () => {
    await payload.get('/api/{collection}/{id}', { params: { path: { collection: 'posts', id: '' } } });
    expect(sent().url).toMatch(/\/api\/posts\/\{id\}$/);
  });
});

it.each([
  ['logged', 500, 1],
  ['no error when it’s accepted', 404, 0],
])('an answer that refuses is %s', async (_, status, times) => {
  recorded.splice(0);
  service.mockImplementation(async (config) => {
    const answer = answerTo(config, { status });
    if (config.validateStatus?.(status)) return answer;
    throw new AxiosError('refused', '', config, null, answer);
  });
  const accepting = { validateStatus: (code: number) => code === 404 };
  const outcome = await apiClient.get(ADDRESS, accepting).catch((error) => error.response);
  expect(outcome.status).toBe(status);
  expect(recorded.map(({ args }) => args)).toEqual(
    Array(times).fill({ message: `Api error (${status}), requesting "${ADDRESS}"`, category: 'api' }),
  );
});
