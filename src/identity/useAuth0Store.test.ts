import { protectedPersistedStorage } from '@/storage';

import { useAuth0Store } from './useAuth0Store';

const token = (claims: object) => `e30.${btoa(JSON.stringify(claims))}.signature`;
const accessToken = token({ sub: 'auth0|ada', quorvex_id: 'id-ada' });

const signIn = (idClaims: object) =>
  useAuth0Store.getState().setStateFromCredentials({ accessToken, idToken: token(idClaims), expiresAt: 5 });

it.each([
  [
    'renamed, and kept only where of the right kind',
    { sub: 'a', given_name: 'Ada', authentication_action: 'register', auth_time: '1', sid: 7 },
    { sub: 'a', givenName: 'Ada', authentication_action: 'register', auth_time: undefined, sid: undefined },
  ],
  ['absent without a subject, while the member is known', { given_name: 'Ada' }, null],
])('the profile is %s', (_, claims, user) => {
  signIn(claims);
  const state = useAuth0Store.getState();
  expect(state).toMatchObject({ isLoading: false, sub: 'auth0|ada', quorvex_id: 'id-ada', exp: 5 });
  if (user) expect(state.user).toMatchObject(user);
  else expect(state.user).toBeNull();
});

it('a restart finds all of the member, and has yet to learn whether the tokens still hold', () => {
  signIn({ sub: 'a' });
  const { isLoading, ...known } = JSON.parse(JSON.stringify(useAuth0Store.getState()));
  const { state } = JSON.parse(protectedPersistedStorage.getItem('useAuth0Store-storage') ?? '');
  expect(state).toEqual(known);
});
