import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { makeMutable } from 'react-native-reanimated';

import { steer } from '@/platform/stand-in';
import { openRoute, settleRoute } from '@/testing/openRoute';
import { requests } from '@/testing/services';

import { PlacementSection } from './PlacementSection';

const Row = () => (
  <PlacementSection
    {...{ title: 'Discover', placement: 'highlights', keywords: 'k', count: 1, uniqueCacheKey: 'row' }}
    isVisible={makeMutable(true)}
    onOpen={jest.fn()}
  />
);

it('adverts that never come give up their place, and take it back when they come after all', async () => {
  let arrive = () => {};
  const late = new Promise<void>((resolve) => (arrive = resolve));
  await openRoute({ row: Row }, '/row', {
    'GET content/users/placements/highlights': { placements: [{ postId: 'ad', adId: 'a' }] },
    'GET www/resources/api/GB/placements/ad/content': () => late.then(() => ({ id: 'ad', text: 'Go far' })),
  });
  expect(screen.getByText('Discover')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.queryByText('Discover')).toBeNull();
  arrive();
  await settleRoute();
  expect(screen.getByText('Go far')).toBeTruthy();
});

it('has other adverts when the member comes back, where that is switched on', async () => {
  steer({ flags: { 'refresh-ads': true } });
  await openRoute({ row: Row }, '/row', {});
  requests.length = 0;
  act(() => router.push('/elsewhere' as never));
  await settleRoute();
  expect(requests).toContain('GET content/users/placements/highlights');
});
