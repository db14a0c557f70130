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

/** The phone's own, which a busy app doesn't hold up. */
let timestamp = 0;

test.each([
  ['presses what it began on, not what that has brought under the finger', 200, 0, ['first']],
  ['is two taps when the second comes later', 600, 0, ['first', 'second']],
  ['is two taps when the second lies elsewhere', 200, 100, ['first', 'second']],
])('a double tap %s', (_, pauseMs, distance, expected) => {
  const pressed: string[] = [];
  render(
    <View {...notingTouches}>
      <Button onPress={() => pressed.push('first')}>first</Button>
      <Button onPress={() => pressed.push('second')}>second</Button>
    </View>,
    { wrapper: ThemeProvider },
  );
  const tap = (name: string, pageX: number, pause: number) => {
    timestamp += pause;
    const button = screen.getByText(name);
    fireEvent(button, 'startShouldSetResponderCapture', { nativeEvent: { pageX, pageY: 0, timestamp } });
    fireEvent.press(button);
  };
  tap('first', 0, 1000);
  act(() => jest.advanceTimersByTime(1000)); // the app is busy, and hears of the second late
  tap('second', distance, pauseMs);
  expect(pressed).toEqual(expected);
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
