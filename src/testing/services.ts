import { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';

import { useAuth0Store } from '@/identity';
import { apiClient, queryClient } from '@/network';
import { protectedPersistedStorage } from '@/storage';

/** A status without a body, a body with 200, or a function that gives either. */
type Answer = number | object | ((request: InternalAxiosRequestConfig) => Answer | Promise<Answer>);

/** Requests since the last `serve`, such as "GET market/GB/partners". */
export const requests: string[] = [];
/** The same as they were sent. */
export const sent: InternalAxiosRequestConfig[] = [];

/** Those that the test hasn't thought of. `environment.js` names them when it fails. */
const unknownRequests = new Set<string>();
Object.assign(globalThis, { unknownRequests });
beforeEach(() => unknownRequests.clear());

function nameOf({ method, url = '' }: InternalAxiosRequestConfig) {
  const { hostname, pathname } = new URL(url);
  return `${method?.toUpperCase()} ${hostname.split('.')[0]}${pathname}`;
}

/** Plays the services for a test with an empty cache. What isn't named here isn't found. */
export function serve(answers: Record<string, Answer>) {
  queryClient.clear();
  protectedPersistedStorage.removeItem('member-account');
  queryClient.setDefaultOptions({ queries: { ...queryClient.getDefaultOptions().queries, retryDelay: 1 } });
  requests.length = 0;
  sent.length = 0;
  apiClient.defaults.adapter = async (config): Promise<AxiosResponse> => {
    const name = nameOf(config);
    requests.push(name);
    sent.push(config);
    if (!(name in answers)) unknownRequests.add(name);
    let answer: Answer = answers[name] ?? 404;
    while (typeof answer === 'function') answer = await answer(config);
    const [status, data] = typeof answer === 'number' ? [answer, null] : [200, answer];
    const response = { status, data, statusText: '', headers: {}, config };
    if (config.validateStatus?.(status)) return response;
    throw new AxiosError(`Request failed with status code ${status}`, undefined, config, null, response);
  };
}

// Cached answers are kept for a day, and the test run with them.
afterAll(() => queryClient.clear());

/** Null signs out. */
export function signIn(name: string | null) {
  const claims = name ? { accessToken: 'token', sub: `auth0|${name}`, quorvex_id: `id-${name}` } : {};
  useAuth0Store.setState({ isLoading: false, accessToken: null, sub: null, quorvex_id: null, exp: null, ...claims });
}

export const uuid = (kind: string, number: number) =>
  `${kind.repeat(8)}-0000-4000-8000-${String(number).padStart(12, '0')}`;

export const aPartner = (number: number, fields: object = {}) => ({
  id: uuid('a', number),
  isEnabled: true,
  displayName: `Brand ${number}`,
  ...fields,
});

export const aBenefit = (number: number, fields: object = {}) => ({
  id: uuid('e', number),
  type: 'perk',
  partnerId: uuid('a', number),
  displayName: `Benefit ${number}`,
  channel: 'online',
  content: {},
  ...fields,
});
