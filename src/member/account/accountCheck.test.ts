import { act, renderHook } from '@testing-library/react-native';

import { AppFrame, settle } from '@/testing/renderScreen';
import { serve, signIn } from '@/testing/services';

import { useAuthStore } from '../authStore';
import { type MemberAccount, refetchGetMemberAccount } from './account';
import { checkAccount, useAccountCheck, useMemberStatus } from './accountCheck';
import { rememberedAccount } from './rememberedAccount';

let answer: () => object | number | Promise<object>;

interface Known {
  held?: number;
  isVerified?: boolean;
  remembered?: MemberAccount;
}

/** What is known of a member who has just signed in, from now on. */
async function meet(first: typeof answer, { held = 0, isVerified = false, remembered }: Known = {}) {
  answer = first;
  useAuthStore.setState({ userIsVerified: isVerified });
  serve({ 'GET account/account/member': () => answer() });
  signIn('ada');
  if (remembered) rememberedAccount.keep('auth0|ada', remembered);
  const { result } = renderHook(() => ({ status: useMemberStatus(), check: useAccountCheck() }), { wrapper: AppFrame });
  await settle(held);
  return () => result.current.status;
}

const account = (state: string) => () => ({ id: 'id-ada', state });
const silence = () => new Promise<object>(() => {});

async function ask(next: typeof answer, request: () => unknown = checkAccount, held = 0) {
  answer = next;
  act(() => void request());
  await settle(held);
}

// First, as after a start: nobody has asked for an account yet.
it('nobody is told to prove what they may have proved while the app was closed', async () => {
  const remembered = { id: 'id-ada', state: 'Registered' } as MemberAccount;
  const status = await meet(silence, { held: 1, remembered });
  expect(status()).toBe('waiting');
  await ask(() => 503);
  expect(status()).toBe('failed');
  await ask(account('Registered'));
  expect(status()).toBe('unverified');
});

it('nobody is told to prove what they may have proved, until their account is there', async () => {
  const status = await meet(silence, { held: 1 });
  expect(status()).toBe('waiting');
  await ask(() => 503);
  expect(status()).toBe('failed');
  await ask(silence, checkAccount, 1);
  expect(status()).toBe('waiting');
  await ask(account('Registered'));
  expect(status()).toBe('unverified');
});

it('after the verification pages, only an account from after them counts; what becomes of later requests doesn’t', async () => {
  const status = await meet(account('Registered'));
  await ask(silence, checkAccount, 1);
  expect(status()).toBe('waiting');
  await ask(() => 503);
  expect(status()).toBe('failed');
  await ask(account('Verified'), refetchGetMemberAccount);
  expect(status()).toBe('verified');
  await ask(() => 503, refetchGetMemberAccount);
  expect(status()).toBe('verified');
});

it('whoever is known as verified is never held back', async () => {
  const status = await meet(silence, { held: 1, isVerified: true });
  expect(status()).toBe('verified');
  await ask(() => 503);
  expect(status()).toBe('verified');
});
