import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Ref } from 'react';
import { GestureDetector, type GestureType, State } from 'react-native-gesture-handler';
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils';

import { useAuthStore } from '@/member';
import { registerApiCredentialsResolver } from '@/network';
import { recorded, steer } from '@/platform/stand-in';
import { aSecondLater } from '@/testing/aSecondLater';
import { renderScreen, settle } from '@/testing/renderScreen';

import { GRADUATE_DEFAULT_SWATCH, STUDENT_DEFAULT_SWATCH } from '../colours/swatches';
import { computeIdCardLayout } from '../idCardLayout';
import { DrawnIdCard } from './DrawnIdCard';
import type { IdCardSceneProps } from './IdCardScene';

jest.mock('@shopify/react-native-skia', () => ({
  Canvas: jest.requireActual('react-native').View,
  interpolateColors: (_: number, __: number[], [, colour]: string[]) => colour,
}));
const mockScene = jest.fn((_: IdCardSceneProps) => null);
jest.mock('./IdCardScene', () => ({ IdCardScene: (scene: IdCardSceneProps) => mockScene(scene) }));

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useIsFocused: () => true }));

const mockMenu = jest.fn();
jest.mock('../photo/PhotoMenu', () => ({
  PhotoMenu: ({ ref }: { ref: Ref<object> }) =>
    jest.requireActual('react').useImperativeHandle(ref, () => ({ present: mockMenu })),
}));

const CODE = 'GET lookup/member/exchange-code';
const MINUTE = 60_000;
const ada = { name: 'Ada', state: 'Verified', institution: 'Hill School', expires: '', isGraduate: false } as const;

let number: number;
const nextCode = () => ({
  valueToEncode: `QXC.${++number}`,
  valueToDisplay: `code ${number}`,
  displayUntil: new Date(Date.now() + MINUTE).toISOString(),
});

const open = (answer: () => number | object, isAlone = false, canFlip = true) =>
  renderScreen(<DrawnIdCard {...ada} layout={computeIdCardLayout(390)} enableCardFlip={canFlip} isAlone={isAlone} />, {
    answers: { [CODE]: answer },
    member: 'ada',
  });

/** What the member sees of the card. */
function shown() {
  const { motion, code } = mockScene.mock.lastCall![0];
  if (motion.frontVisible.value) return 'front';
  if (code.hasError) return 'failure';
  return code.showCopyConfirmation ? code.copyConfirmationText : (code.valueToDisplay ?? 'nothing');
}

async function press(name: string) {
  aSecondLater();
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}
const turn = () => press('Flip your ID card');
const described = () => screen.getByRole('image').props.accessibilityLabel;
const buttons = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);

beforeAll(() => registerApiCredentialsResolver(async () => ({ accessToken: 'token' })));
beforeEach(() => {
  number = 0;
  useAuthStore.setState({ userRegion: 'GB', userIsGraduate: false });
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
});
afterEach(() => jest.useRealTimers());

it.each([
  ['turns back', 1, 'code 1'],
  ['stays as it lies', 2, 'front'],
])('a card %s when its code’s time is up, and has another one at the next turn', async (_, turns, before) => {
  await open(nextCode);
  for (let count = 0; count < turns; count++) await turn();
  expect(shown()).toBe(before);
  await act(() => jest.advanceTimersByTimeAsync(MINUTE));
  await settle();
  expect(shown()).toBe('front');
  await turn();
  expect(shown()).toBe('code 2');
});

it('asks again for a code that didn’t come, and copies it', async () => {
  steer({ device: { clipboard: 'works' } });
  let answer: () => number | object = () => 500;
  await open(() => answer());
  const before = buttons();
  await turn();
  expect(shown()).toBe('failure');
  expect(described()).toMatch(/^Couldn’t load your/);
  answer = nextCode;
  await press('Try again');
  expect(shown()).toBe('code 1');
  expect(described()).toBe('Your Quorvex iD code: code 1, Ada, Verified student');
  expect(buttons()).toEqual(['Copy code', 'Flip your ID card']);
  await press('Copy code');
  expect(shown()).toBe('Copied');
  expect(recorded).toContainEqual(expect.objectContaining({ service: 'clipboard', args: { text: 'code 1' } }));
  await turn();
  expect(buttons()).toEqual(before); // nothing that lies on the back takes a touch on the front
});

it('takes the colours of graduates as soon as the member is one', async () => {
  await open(nextCode);
  const colour = () => mockScene.mock.lastCall![0].palette.front.backgroundColor.value;
  expect(colour()).toBe(STUDENT_DEFAULT_SWATCH.front.background);
  act(() => useAuthStore.setState({ userIsGraduate: true }));
  await settle();
  expect(colour()).toBe(GRADUATE_DEFAULT_SWATCH.front.background);
});

const gestures = () =>
  screen.UNSAFE_getAllByType(GestureDetector).flatMap(({ props }): GestureType[] => props.gesture.toGestureArray());

it.each([
  ['tilts the card where no page scrolls', true],
  ['scrolls the page where there is one', false],
])('a finger that moves up %s', async (_, isAlone) => {
  await open(nextCode, isAlone);
  expect('failOffsetYStart' in gestures()[0]!.config).toBe(!isAlone);
});

const TAP = [{ state: State.BEGAN }, { state: State.ACTIVE }, { state: State.END }];
const SWIPE = [{ state: State.BEGAN }, { state: State.ACTIVE }, { state: State.END, translationX: 300 }];

it.each([
  ['turns at a tap', true, 1, TAP, 'code 1'],
  ['turns at a swipe', true, 0, SWIPE, 'code 1'],
  ['stays at a tap where codes are off', false, 1, TAP, 'front'],
  ['springs back from a swipe where codes are off', false, 0, SWIPE, 'front'],
])('%s', async (_, canFlip, place, moves, side) => {
  await open(nextCode, false, canFlip);
  fireGestureHandler(gestures()[place]!, moves);
  await settle();
  expect(shown()).toBe(side);
});

it('a tap or a click on the photo’s place asks for one, a swipe over it turns the card', async () => {
  await open(nextCode);
  const [swipe, , photo] = gestures();
  fireGestureHandler(photo!, [{ state: State.BEGAN }, { state: State.ACTIVE }, { state: State.END }]);
  await settle();
  fireEvent(screen.getByRole('button', { name: 'Add photo' }), 'click'); // as a screen reader does it
  expect(mockMenu).toHaveBeenCalledTimes(2);
  fireGestureHandler(photo!, [{ state: State.BEGAN }, { state: State.FAILED }]);
  fireGestureHandler(swipe!, [{ state: State.BEGAN }, { state: State.ACTIVE }, { translationX: 300 }]);
  await settle();
  expect(shown()).toBe('code 1');
  expect(mockMenu).toHaveBeenCalledTimes(2);
});
