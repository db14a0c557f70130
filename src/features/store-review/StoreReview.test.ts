import { addDays, subDays } from 'date-fns';

import { useAppStatsStore } from '@/logging';
import { useAuthStore } from '@/member';
import { recorded, steer } from '@/platform/stand-in';

import { StoreReview } from './StoreReview';

const NOW = new Date(2025, 4, 31, 12);
const daysAgo = (days: number) => subDays(NOW, days).toISOString();

const eager = { timesUserOpenedApp: 3, numberOfPerksTriggered: 2, timesStoreReviewShown: 0 };
const loyal = {
  ...eager,
  timesStoreReviewShown: 1,
  lastTimeStoreReviewShown: daysAgo(90),
  lastTimePerkTriggered: daysAgo(30),
};

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  useAppStatsStore.setState(useAppStatsStore.getInitialState(), true);
  useAuthStore.setState({ userIsVerified: true });
  steer({ device: { review: true } });
  recorded.splice(0);
});
afterEach(() => jest.useRealTimers());

const calls = () => recorded.filter(({ service }) => service === 'store review').map(({ call }) => call);

it.each([
  ['the third access', eager, true],
  ['the second access', { ...eager, numberOfPerksTriggered: 1 }, false],
  ['a second start of the app', { ...eager, timesUserOpenedApp: 2, numberOfPerksTriggered: 10 }, false],
  ['90 days since the last time', loyal, true],
  ['89 days since the last time', { ...loyal, lastTimeStoreReviewShown: daysAgo(89) }, false],
  ['an unreadable last time', { ...loyal, lastTimeStoreReviewShown: 'soon' }, false],
  ['the previous access in another month', { ...loyal, lastTimePerkTriggered: daysAgo(31) }, false],
  ['an error a week ago', { ...loyal, lastTimeRecordedError: daysAgo(7) }, false],
  ['an error eight days ago', { ...loyal, lastTimeRecordedError: daysAgo(8) }, true],
  ['an error just now', { ...loyal, lastTimeRecordedError: daysAgo(0) }, false],
])('with %s', async (_, stats, isAsked) => {
  useAppStatsStore.setState(stats);
  await StoreReview.requestStoreReviewOnPerkAction();
  expect(calls()).toEqual(isAsked ? ['isAvailable', 'show'] : []);
  expect(useAppStatsStore.getState().timesStoreReviewShown - stats.timesStoreReviewShown).toBe(isAsked ? 1 : 0);
});

it('asks who goes on using the app again after three months', async () => {
  useAppStatsStore.setState(eager);
  const useCodes = async (count: number) => {
    for (; count > 0; count--) {
      await StoreReview.requestStoreReviewOnPerkAction();
      useAppStatsStore.getState().incrementNumberOfPerksTriggered();
    }
    return calls().filter((call) => call === 'show').length;
  };
  expect(await useCodes(3)).toBe(1);
  jest.setSystemTime(addDays(NOW, 91));
  expect(await useCodes(3)).toBe(2);
});

it.each([
  ['isn’t verified', () => useAuthStore.setState({ userIsVerified: false })],
  ['has a phone without the dialog', () => steer({ device: { review: false } })],
  ['has a phone that fails', () => steer({ device: { review: 'fails' } })],
])('nothing counts as shown when the member %s', async (_, prepare) => {
  useAppStatsStore.setState(eager);
  prepare();
  await StoreReview.requestStoreReviewOnPerkAction();
  expect(calls()).not.toContain('show');
  expect(useAppStatsStore.getState().timesStoreReviewShown).toBe(0);
});
