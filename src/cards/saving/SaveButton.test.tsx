import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ThemeProvider } from '@/design-system';

import { SaveButton } from './SaveButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** How large the heart is while it bursts; 1 while it lies still. */
function heartSize() {
  act(() => jest.advanceTimersByTime(300));
  const [, scale = 1] = /"jestAnimatedStyle":.*?"scale":([\d.]+)/.exec(JSON.stringify(screen.toJSON())) ?? [];
  return Number(scale);
}

it('bursts when its item is saved, and lies still when a list hands it on to another item and back', () => {
  const onPress = jest.fn();
  const show = (itemId: string, isSaved: boolean) => <SaveButton itemId={itemId} isSaved={isSaved} onPress={onPress} />;
  const press = () => fireEvent.press(screen.getByTestId('save-button'));

  render(show('a', false), { wrapper: ThemeProvider });
  press();
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
  screen.rerender(show('a', true));
  expect(heartSize()).toBeGreaterThan(1.1);

  screen.rerender(show('b', true));
  expect(heartSize()).toBe(1);
  screen.rerender(show('a', true));
  expect(heartSize()).toBe(1);

  press();
  screen.rerender(show('a', false));
  expect(heartSize()).toBe(1);
  screen.rerender(show('a', true));
  expect(heartSize()).toBeGreaterThan(1.1);
});
