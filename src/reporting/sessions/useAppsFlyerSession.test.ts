import { renderHook } from '@testing-library/react-native';

import { useAppStatsStore } from '@/logging';
import { happen } from '@/platform/stand-in';

import { segment } from '../pipeline/segment';
import { shouldRecordSessionStart, useAppsFlyerSession } from './useAppsFlyerSession';

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();

const NOW = Date.parse('2025-06-01T12:00:00.900Z');
const minutesAgo = (minutes: number) => NOW - minutes * 60_000;

beforeEach(() => jest.useFakeTimers({ now: NOW }));

it.each([
  ['the first start ever', undefined, undefined, true],
  ['a restart after 29 minutes', 29, undefined, false],
  ['a restart after 30 minutes', 30, undefined, true],
  ['nearly 30 minutes in another app', 500, 29.99, false],
  ['45 minutes in another app', 50, 45, true],
  ['a session that began in the background', 20, 45, false],
])('%s', (_, startedAgo, backgroundedAgo, isNew) => {
  const startedAt = startedAgo === undefined ? undefined : new Date(minutesAgo(startedAgo)).toISOString();
  const backgroundedAt = backgroundedAgo === undefined ? undefined : minutesAgo(backgroundedAgo);
  expect(shouldRecordSessionStart(startedAt, backgroundedAt)).toBe(isNew);
});

it('counts a start, and a return after a long time in the background', () => {
  renderHook(useAppsFlyerSession);
  const { installUniqueId } = useAppStatsStore.getState();
  expect(trackEvent.mock.calls).toEqual([
    [
      {
        eventName: 'Appsflyer Session Start',
        sessionId: `${installUniqueId}-${Math.floor(NOW / 1000)}`,
        sessionNumber: 1,
      },
    ],
  ]);

  jest.setSystemTime(NOW + 31 * 60_000);
  happen('appstate', { state: 'inactive' });
  happen('appstate', { state: 'active' });
  expect(trackEvent).toHaveBeenCalledTimes(1);

  happen('appstate', { state: 'background' });
  jest.setSystemTime(NOW + 62 * 60_000);
  happen('appstate', { state: 'active' });
  expect(trackEvent.mock.lastCall?.[0]).toMatchObject({ sessionNumber: 2 });
});
