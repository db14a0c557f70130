import { recorded } from '@/platform/stand-in';

import { useAppStatsStore } from './appStatsStore';
import { Logger } from './logger';
import { Sentry } from './sentry';

const last = () => recorded.at(-1);

beforeEach(() => recorded.splice(0));

it('hands errors with their reason to crash reporting, and nothing below an error', () => {
  const reason = new Error('no route', { cause: 'tunnel' });
  Logger.error('api', 'Request failed', reason);
  expect(last()).toMatchObject({
    call: 'error line',
    args: { message: 'Request failed', errorMessage: 'no route', cause: 'tunnel', category: 'api' },
  });
  Logger.error('api', 'Request failed', { category: 'mine', status: 500 });
  expect(last()?.args).toMatchObject({ status: 500, category: 'api' });

  Logger.warn('api', 'slow');
  Logger.debug('api', 'noise');
  expect(recorded).toHaveLength(2);
});

it('crash reports name the running scripts, which the service takes only once it runs', () => {
  Sentry.initialize();
  expect(recorded.map(({ call }) => call)).toEqual(['start', 'tags']);
  expect(last()?.args).toMatchObject({ 'expo-update-id': 'embedded' });
});

it('remembers when the last error was reported', () => {
  Sentry.captureException(new Error('broken'), { tags: { screen: 'home' } });
  expect(last()).toMatchObject({ call: 'captureException', args: { message: 'broken', tags: { screen: 'home' } } });
  expect(Date.now() - Date.parse(useAppStatsStore.getState().lastTimeRecordedError ?? '')).toBeLessThan(5000);
});
