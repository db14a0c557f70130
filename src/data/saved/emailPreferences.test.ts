import { dehydrate, hydrate, onlineManager } from '@tanstack/react-query';
import { act, waitFor } from '@testing-library/react-native';

import { useGetMemberAccount } from '@/member';
import { queryClient } from '@/network';

import { renderData } from '@/testing/renderData';
import { requests, sent, serve, signIn } from '@/testing/services';
import { registerEmailPreferences, usePostMemberEmailPreferences } from './emailPreferences';

beforeAll(registerEmailPreferences);

const ACCOUNT = 'GET account/account/member';
const CHOICE = 'POST account/v6.0/account/update-email-settings';

async function renderAccount() {
  signIn('ada');
  const { result } = renderData(() => ({
    account: useGetMemberAccount().data,
    choose: usePostMemberEmailPreferences(),
  }));
  await waitFor(() => expect(result.current.account).toBeDefined());
  return result;
}

it.each([
  ['accepted', {}, true],
  ['refused', 500, false],
])('a choice that is %s', async (_, answer, emailOptIn) => {
  let reply = () => {};
  const replied = new Promise<void>((resolve) => (reply = resolve));
  serve({ [ACCOUNT]: { id: 'id-ada', emailOptIn: false, name: 'Ada' }, [CHOICE]: () => replied.then(() => answer) });
  const result = await renderAccount();
  act(() => result.current.choose.mutate({ emailOptIn: true }));
  await waitFor(() => expect(result.current.account?.emailOptIn).toBe(true));
  reply();
  await waitFor(() => expect(result.current.choose.isPending).toBe(false));
  await waitFor(() => expect(result.current.account).toMatchObject({ emailOptIn, name: 'Ada' }));
  expect(JSON.parse(sent.at(-1)?.data)).toEqual({ EmailOptIn: true });
});

it('a choice made offline shows at once, and is sent later, also by the next run of the app', async () => {
  serve({ [ACCOUNT]: { id: 'id-ada', emailOptIn: false }, [CHOICE]: {} });
  const result = await renderAccount();
  onlineManager.setOnline(false);
  act(() => result.current.choose.mutate({ emailOptIn: true }));
  await waitFor(() => expect(result.current.account?.emailOptIn).toBe(true));
  const stored = JSON.parse(JSON.stringify(dehydrate(queryClient)));
  expect(requests).not.toContain(CHOICE);
  act(() => onlineManager.setOnline(true));
  await waitFor(() => expect(result.current.choose.isSuccess).toBe(true));

  queryClient.clear();
  hydrate(queryClient, stored);
  await act(() => queryClient.resumePausedMutations());
  expect(requests.filter((name) => name === CHOICE)).toHaveLength(2);
  expect(sent.at(-1)?.headers.get('Authorization')).toBe('Bearer token');
});
