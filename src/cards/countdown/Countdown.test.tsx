import { act, screen } from '@testing-library/react-native';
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

it('tells the time left also to members who want less motion', async () => {
  await openRoute({ offer: Page }, '/offer', {});
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  const digits = screen.UNSAFE_getAllByType(TextInput).map(({ props }) => props.jestAnimatedProps.value.text);
  expect(digits.join('')).toMatch(/^100005\d/);
});
