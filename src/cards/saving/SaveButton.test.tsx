import { fireEvent, render, screen } from '@testing-library/react-native';

import { ThemeProvider } from '@/design-system';

import { SaveButton } from './SaveButton';

it('starts anew when a list hands it on to another item', () => {
  const onPress = jest.fn();
  const show = (itemId: string, isSaved: boolean) => <SaveButton itemId={itemId} isSaved={isSaved} onPress={onPress} />;
  const hasAnimation = () => JSON.stringify(screen.toJSON()).includes('RNSVGLine');

  render(show('a', false), { wrapper: ThemeProvider });
  const button = screen.getByTestId('save-button');
  fireEvent(button, 'pressIn');
  fireEvent.press(button);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(hasAnimation()).toBe(true);
  screen.rerender(show('b', true));
  expect(hasAnimation()).toBe(false);
});
