import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { Path } from 'react-native-svg';

import { notingTouches } from '../root/lastTouch';
import { ThemeProvider } from '../theme';
import { Button, Checkbox } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['a press within a second of the last one that counted is dropped', undefined, [0, 300, 700], 2],
  ['without throttle all presses count', 0, [0, 10, 10], 3],
])('%s', (_, throttleWait, pausesMs, expected) => {
  const onPress = jest.fn();
  render(<Button throttleWait={throttleWait} onPress={onPress} testID="button" />, { wrapper: ThemeProvider });
  for (const pauseMs of pausesMs) {
    act(() => jest.advanceTimersByTime(pauseMs));
    fireEvent.press(screen.getByTestId('button'));
  }
  expect(onPress).toHaveBeenCalledTimes(expected);
});

/** By the phone's clock, which a busy app doesn't hold up. */
let timestamp = 0;

test.each([
  ['a double tap presses its button once', 'aa', 200, 0, 'a'],
  ['a double tap doesn’t press what has come under the finger', 'ab', 200, 0, 'a'],
  ['nor does a third tap', 'abb', 180, 0, 'a'],
  ['two taps press both when the second comes later', 'ab', 600, 0, 'ab'],
  ['two taps press both when the second lies elsewhere', 'ab', 200, 100, 'ab'],
])('%s', (_, taps, pauseMs, distance, expected) => {
  let pressed = '';
  render(
    <View {...notingTouches}>
      <Button onPress={() => (pressed += 'a')}>a</Button>
      <Button onPress={() => (pressed += 'b')}>b</Button>
    </View>,
    { wrapper: ThemeProvider },
  );
  timestamp += 10_000;
  [...taps].forEach((name, number) => {
    timestamp += pauseMs;
    const touch = { pageX: number * distance, pageY: 0, timestamp };
    fireEvent(screen.getByText(name), 'startShouldSetResponderCapture', { nativeEvent: touch });
    fireEvent.press(screen.getByText(name));
    act(() => jest.advanceTimersByTime(1000)); // the app is busy, and hears of the next one late
  });
  expect(pressed).toBe(expected);
});

test('a disabled button does nothing', () => {
  const onPress = jest.fn();
  render(<Button disabled onPress={onPress} testID="button" />, { wrapper: ThemeProvider });
  fireEvent.press(screen.getByTestId('button'));
  expect(onPress).not.toHaveBeenCalled();
});

test('a text child gets the look of the variant, and the caller has the last word on the box', () => {
  const size = 5;
  render(
    <Button variant="primary" backgroundColor="black" disabled>
      Size {size}
    </Button>,
    { wrapper: ThemeProvider },
  );
  const button = screen.getByRole('button', { name: 'Size 5', disabled: true });
  expect(button).toHaveStyle({ backgroundColor: '#000000', borderRadius: 48, minHeight: 48 });
  expect(screen.getByText('Size 5')).toHaveStyle({ color: '#FFFFFF', textAlign: 'center' });
  expect(screen.getByText('Size 5').props.allowFontScaling).toBe(false);
});

test('a checkbox takes each press, and leaves it to its owner what that changes', () => {
  const setChecked = jest.fn();
  function Owner() {
    const [checked, setValue] = useState(false);
    return (
      <>
        <Checkbox checked={checked} setChecked={setChecked} accessibilityLabel="Pizza" />
        <Button onPress={() => setValue(true)}>Accept</Button>
      </>
    );
  }
  render(<Owner />, { wrapper: ThemeProvider });
  fireEvent.press(screen.getByTestId('checkbox'));
  fireEvent.press(screen.getByTestId('checkbox'));
  expect(setChecked).toHaveBeenCalledTimes(2);
  expect(screen.getByRole('checkbox', { name: 'Pizza', checked: false })).toBeTruthy();
  expect(screen.UNSAFE_queryByType(Path)).toBeNull();
  fireEvent.press(screen.getByText('Accept'));
  expect(screen.getByRole('checkbox', { checked: true })).toBeTruthy();
  expect(screen.UNSAFE_getByType(Path)).toBeTruthy();
});
