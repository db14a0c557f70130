import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, Text } from 'react-native';

import { AppFrame } from '@/testing/renderScreen';

import { Modal, UnderOverlays } from '.';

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

  const { rerender } = render(<Modal />, { wrapper: AppFrame });
  expect([pressBack(), Boolean(screen.queryByRole('button'))]).toEqual([false, false]);

  rerender(<Modal isClosable onClose={onClose} />);
  expect(pressBack()).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(onClose).toHaveBeenCalledTimes(2);

  rerender(<Modal isClosable hideCloseButton onClose={onClose} />);
  expect([pressBack(), Boolean(screen.queryByRole('button'))]).toEqual([true, false]);

  rerender(<Modal />);
  expect(pressBack()).toBe(false);
});

test('hides from screen readers what it covers, and nothing else', () => {
  const app = (isOpen: boolean) => (
    <UnderOverlays>
      <UnderOverlays>
        <Text>the page</Text>
      </UnderOverlays>
      {isOpen && (
        <Modal>
          <Text>the prompt</Text>
        </Modal>
      )}
    </UnderOverlays>
  );
  const heard = () =>
    screen.queryAllByText(/^the/, { includeHiddenElements: false }).map(({ props }) => props.children);
  render(app(true), { wrapper: AppFrame });
  expect(heard()).toEqual(['the prompt']);
  screen.rerender(app(false));
  expect(heard()).toEqual(['the page']);
});
