import { renderHook } from '@testing-library/react-native';

import { segment } from '../pipeline/segment';
import { useAnalytics } from './useAnalytics';

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const sent = () => trackEvent.mock.calls.map(([event]) => event);

beforeEach(() => trackEvent.mockClear());

it('reports an impression once a visit, on the screen where it was seen', async () => {
  const { result, rerender } = renderHook(() => useAnalytics({ dedupeKey: 'home', screenName: 'Home' }));
  const { track, trackImpression, clearImpressions } = result.current;
  const card = { contentName: 'Larkfield', position: '1,1' };

  await trackImpression('own event', card);
  await trackImpression('own event', { ...card });
  expect(sent()).toEqual([{ eventName: 'own event', ...card, screenName: 'Home' }]);
  await trackImpression('own event', { ...card, position: '1,2' });
  await trackImpression('other event', card);
  expect(sent()).toHaveLength(3);

  clearImpressions();
  await trackImpression('own event', { ...card, screenName: 'Search' });
  await trackImpression('own event', card);
  expect(sent().slice(3)).toMatchObject([{ screenName: 'Search' }, { screenName: 'Home' }]);

  await track('own event', card);
  await track('own event', card);
  expect(sent()).toHaveLength(7);

  rerender({});
  expect(result.current).toEqual({ track, trackImpression, clearImpressions });
});
