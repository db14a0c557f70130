import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { TextInput } from 'react-native';
import { ReduceMotion, ReducedMotionConfig } from 'react-native-reanimated';

import { openRoute } from '@/testing/openRoute';

import { Countdown } from './Countdown';

const HOUR = 3_600_000;
const inAHundredDays = new Date(Date.now() + (100 * 24 + 1) * HOUR);

const Page = () => (
  <>
    <ReducedMotionConfig mode={ReduceMotion.Always} />
    <Countdown endDate={inAHundredDays} />
  </>
);

const digits = () =>
  screen
    .UNSAFE_getAllByType(TextInput)
    .map(({ props }) => props.jestAnimatedProps.value.text)
    .join('');
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

it('tells the time left also to members who want less motion, and who come back from another screen', async () => {
  await openRoute({ offer: Page }, '/offer', {});
  await wait(60_000);
  expect(digits()).toMatch(/^100005\d/);
  act(() => router.push('/elsewhere'));
  jest.setSystemTime(Date.now() + 24 * HOUR);
  await wait(1000);
  act(() => router.back());
  await wait(1000);
  expect(digits()).toMatch(/^990058/);
});
