import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';

import { ThemeProvider } from '../theme';
import { Modal } from '.';

test('a modal that can be closed takes the back button, any other leaves it alone', () => {
  const listeners = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  const pressBack = () => {
    let isTaken = false;
    act(() => listeners.forEach((listener) => (isTaken ||= Boolean(listener({} as never)))));
    return isTaken;
  };
  const onClose = jest.fn();

  const { rerender } = render(<Modal />, { wrapper: ThemeProvider });
  expect([pressBack(), screen.queryByRole('button')]).toEqual([false, null]);

  rerender(<Modal isClosable onClose={onClose} />);
  expect(pressBack()).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(onClose).toHaveBeenCalledTimes(2);

  rerender(<Modal isClosable hideCloseButton onClose={onClose} />);
  expect([pressBack(), screen.queryByRole('button')]).toEqual([true, null]);

  rerender(<Modal />);
  expect(pressBack()).toBe(false);
});
