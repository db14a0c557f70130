import { act } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { makeMutable } from 'react-native-reanimated';

import { openRoute } from '@/testing/openRoute';

import { PromoSection } from './PromoSection';

const Adverts = () => (
  <PromoSection
    {...{ placement: 'topposts', keywords: 'k', count: 3, uniqueCacheKey: 'large' }}
    isVisible={makeMutable(true)}
    onOpen={jest.fn()}
  />
);

it('large adverts follow each other also when one of them never comes', async () => {
  const content = (id: string) => ({ [`GET www/resources/api/GB/placements/${id}/content`]: { id, text: id } });
  await openRoute({ row: Adverts }, '/row', {
    'GET content/users/placements/topposts': {
      placements: ['a', 'b', 'c'].map((postId) => ({ postId, adId: postId })),
    },
    ...content('a'),
    ...content('b'),
    'GET www/resources/api/GB/placements/c/content': () => new Promise(() => {}),
  });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(scrollTo).toHaveBeenCalled();
});
