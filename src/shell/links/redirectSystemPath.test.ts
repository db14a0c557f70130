import { getIDFVerificationCallbackUrl } from '@/config';

import { redirectSystemPath } from './redirectSystemPath';

const parked = (path: string, initial = true) =>
  `/+not-found?initial=${initial}&systemPath=${encodeURIComponent(path)}`;

it.each([
  ['a sign-in callback', 'org.quorvex.app.auth0://id.example/callback?code=1', true, 'same'],
  ['a start by the bare scheme', 'quorvex://', true, 'same'],
  ['the same while the app runs', 'quorvex://', false, 'parked'],
  ['the end of a verification', `${getIDFVerificationCallbackUrl()}?status=success`, false, null],
  ['a link to an offer', 'quorvex://offers/1', true, 'parked'],
  ['a link with somebody’s sign-in', 'https://www.quorvex.localhost/?auth=T&a=b', false, 'cleaned'],
  ['a link that pretends to be a sign-in callback', 'quorvex://logout?x=.auth0://', true, 'parked'],
  ['a path that pretends the same', '/debug?x=a.auth0://', false, 'parked'],
])('%s', (_, path, initial, expected) => {
  const cleaned = parked('https://www.quorvex.localhost/?a=b', initial);
  const answer = { same: path, parked: parked(path, initial), cleaned };
  expect(redirectSystemPath({ path, initial })).toBe(expected && answer[expected as keyof typeof answer]);
});
