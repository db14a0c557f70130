import { act, renderHook } from '@testing-library/react-native';

import { useGetMemberAccount } from '@/member';
import { AppFrame } from '@/testing/renderScreen';
import { serve } from '@/testing/services';

import { useSplash } from './useSplash';

it('a start whose first request is refused, as by a firewall, goes on by itself once it may', async () => {
  jest.useFakeTimers();
  let isRefused = true;
  serve({ 'GET account/account/member': () => (isRefused ? 403 : { id: 'visitor', state: 'Anon' }) });
  const hasGone = renderHook(() => useSplash(useGetMemberAccount().isSuccess), { wrapper: AppFrame }).result;
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(hasGone.current).toBe(false);
  isRefused = false;
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(hasGone.current).toBe(true);
});
