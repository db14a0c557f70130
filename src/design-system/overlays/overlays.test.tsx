import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type PropsWithChildren, type Ref, createRef, useImperativeHandle, useRef, useState } from 'react';
import { AccessibilityInfo, BackHandler, Keyboard, Text } from 'react-native';

import { AppFrame } from '@/testing/renderScreen';

import { Text as Heading } from '../text';
import { type BottomSheetHandleRef, BottomSheetModalComponent, Modal, UnderOverlays, UnderScreens } from '.';

type KitSheetProps = PropsWithChildren<{
  ref: Ref<BottomSheetHandleRef>;
  onAnimate: () => void;
  onChange: (index: number) => void;
  onDismiss: () => void;
  enablePanDownToClose?: boolean;
}>;

/** Like the kit's own sheet, it can't be taken back before it has begun to rise, nor opens after it was closed unopened. */
function MockKitSheet({ ref, onAnimate, onChange, onDismiss, enablePanDownToClose, children }: KitSheetProps) {
  const [isThere, setIsThere] = useState(false);
  const hasBegun = useRef(false);
  const isStuck = useRef(false);
  function rise() {
    hasBegun.current = true;
    onAnimate();
  }
  function appear() {
    hasBegun.current = true;
    onChange(0);
  }
  function dismiss() {
    isStuck.current ||= !isThere;
    if (!hasBegun.current) return;
    hasBegun.current = false;
    setIsThere(false);
    onDismiss();
  }
  useImperativeHandle(ref, () => ({ present: () => setIsThere(!isStuck.current), dismiss }));
  return (
    isThere && [
      children,
      <Text key="rise" testID="rise" onPress={rise} />,
      <Text key="appear" testID="appear without motion" onPress={appear} />,
      <Text key="pull" testID="pull down" onPress={enablePanDownToClose ? dismiss : undefined} />,
    ]
  );
}

jest.mock('@gorhom/bottom-sheet', () => ({
  ...jest.requireActual('@gorhom/bottom-sheet/mock'),
  BottomSheetModal: (props: KitSheetProps) => <MockKitSheet {...props} />,
}));

let mockIsPageInSight = true;
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useIsFocused: () => mockIsPageInSight,
}));

const listeners = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
});

function pressBack() {
  let isTaken = false;
  act(() => listeners.forEach((listener) => (isTaken ||= Boolean(listener({} as never)))));
  return isTaken;
}

const heard = () => screen.queryAllByText(/^the/, { includeHiddenElements: false }).map(({ props }) => props.children);

test('a modal that can be closed takes the back button, any other leaves it alone', () => {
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
  render(app(true), { wrapper: AppFrame });
  expect(heard()).toEqual(['the prompt']);
  screen.rerender(app(false));
  expect(heard()).toEqual(['the page']);
});

test('a prompt hides nothing while another screen lies over its own', () => {
  const app = () => (
    <>
      <UnderOverlays>
        <Text>the page above</Text>
      </UnderOverlays>
      <UnderScreens>
        <Modal>
          <Text>the prompt</Text>
        </Modal>
      </UnderScreens>
    </>
  );
  mockIsPageInSight = false;
  render(app(), { wrapper: AppFrame });
  expect(heard()).toEqual(['the page above']);
  mockIsPageInSight = true;
  screen.rerender(app());
  expect(heard()).toEqual(['the prompt']);
});

test('takes a screen reader to the title of what opens, and back to what was pressed, or else to the page’s title', async () => {
  jest.useFakeTimers();
  const move = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation(() => {});
  const heading = (text: string) => <Heading accessibilityRole="header">{text}</Heading>;
  const app = (isOpen: boolean) => (
    <>
      <UnderOverlays>
        {heading('page')}
        <Text>opener</Text>
      </UnderOverlays>
      {isOpen && <Modal>{heading('prompt')}</Modal>}
    </>
  );
  const places = () => {
    act(() => jest.runOnlyPendingTimers());
    return move.mock.calls.map(([view]) => (view as unknown as Text).props.children);
  };
  render(app(false), { wrapper: AppFrame });
  expect(places()).toEqual([]);
  screen.rerender(app(true));
  screen.rerender(app(false));
  screen.rerender(app(true));
  expect(places()).toEqual(['prompt']);
  screen.rerender(app(false));
  expect(places()).toEqual(['prompt', 'page']);

  const opener = screen.getByText('opener');
  fireEvent(opener, 'clickCapture', { target: opener });
  screen.rerender(app(true));
  expect(places()).toEqual(['prompt', 'page', 'prompt']);
  screen.rerender(app(false));
  expect(places()).toEqual(['prompt', 'page', 'prompt', 'opener']);
  jest.useRealTimers();
});

test('the back button, a pull and another page close a sheet, also one that has yet to rise, and then it can open again', () => {
  const sheet = createRef<BottomSheetHandleRef>();
  const onChange = jest.fn();
  const hideKeyboard = jest.spyOn(Keyboard, 'dismiss');
  const app = () => (
    <>
      <UnderOverlays>
        <Text>the page</Text>
      </UnderOverlays>
      <BottomSheetModalComponent ref={sheet} onChange={onChange}>
        <Text>the sheet</Text>
      </BottomSheetModalComponent>
    </>
  );
  render(app(), { wrapper: AppFrame });
  const present = () => act(() => sheet.current?.present());
  const rise = () => fireEvent.press(screen.getByTestId('rise'));

  present();
  rise();
  expect(heard()).toEqual(['the sheet']);
  expect(pressBack()).toBe(true);
  expect(heard()).toEqual(['the page']);
  expect(pressBack()).toBe(false);
  expect(hideKeyboard).toHaveBeenCalled();

  present();
  pressBack();
  rise();
  expect(heard()).toEqual(['the page']);
  expect(onChange.mock.calls).toEqual([[-1], [-1]]);

  present();
  rise();
  expect(heard()).toEqual(['the sheet']);
  fireEvent.press(screen.getByTestId('pull down'));
  expect(heard()).toEqual(['the page']);

  present();
  fireEvent.press(screen.getByTestId('appear without motion'));
  expect(pressBack()).toBe(true);
  expect(heard()).toEqual(['the page']);

  const turnToPage = (isPageInSight: boolean) => {
    mockIsPageInSight = isPageInSight;
    screen.rerender(app());
  };
  turnToPage(false);
  turnToPage(true);
  present();
  rise();
  expect(heard()).toEqual(['the sheet']);
  turnToPage(false);
  expect(heard()).toEqual(['the page']);
});
