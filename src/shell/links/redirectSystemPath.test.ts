import { getIDFVerificationCallbackUrl } from '@/config';

import { redirectSystemPath } from './redirectSystemPath';

const parked = (path: string, initial = true) =>
  `/+not-found?initial=${initial}&systemPath=${encodeURIComponent(path)}`;

const PAGE = encodeURIComponent('http://192.0.2.2:8081/debug');

it.each([
  ['a start by the bare scheme', 'quorvex://', true, 'start'],
  ['the same while the app runs', 'quorvex://', false, 'parked'],
  ['a start by the toolkit', `org.quorvex.app://expo-development-client/?url=${PAGE}`, true, 'start'],
  ['the same while the app runs', `org.quorvex.app://expo-development-client/?url=${PAGE}`, false, null],
  ['the end of a verification', `${getIDFVerificationCallbackUrl()}?status=success`, false, null],
  ['the end of a sign-in in the browser', 'org.quorvex.app://signed-in?code=1&state=2', false, null],
  ['the same, as some systems write it', 'org.quorvex.app:///signed-in/?code=1&state=2', false, null],
  ['a link of the identity provider’s SDK', 'org.quorvex.app.auth0://logout', false, 'parked'],
  ['a link to an offer', 'quorvex://offers/1', true, 'parked'],
  ['a link with somebody’s sign-in', 'https://www.quorvex.localhost/?auth=T&a=b', false, 'cleaned'],
])('%s', (_, path, initial, expected) => {
  const cleaned = parked('https://www.quorvex.localhost/?a=b', initial);
  const answer = { start: 'quorvex://', parked: parked(path, initial), cleaned };
  expect(redirectSystemPath({ path, initial })).toBe(expected && answer[expected as keyof typeof answer]);
});
