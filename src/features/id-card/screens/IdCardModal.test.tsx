import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useAuthStore } from '@/member';
import { renderScreen } from '@/testing/renderScreen';
import { restart } from '@/testing/restart';

import { useIdCustomisationStore } from '../colours/idCustomisationStore';
import { COLOR_SWATCHES, GRADUATE_DEFAULT_SWATCH, STUDENT_DEFAULT_SWATCH } from '../colours/swatches';
import { IdCardModal } from './IdCardModal';
import { IdCustomisationModalScreen } from './IdCustomisationModalScreen';

jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

const ACCOUNT = 'GET account/account/member';
const ada = { id: 'ada', name: 'Ada', state: 'Verified', expires: '2027-07-01T12:00:00Z', regionCode: 'GB' };

jest.spyOn(router, 'canGoBack').mockReturnValue(true);
const back = jest.spyOn(router, 'back').mockImplementation(() => {});

async function open(account: object | number, sheet?: ReactNode, held = 0) {
  const screens = (
    <>
      <IdCardModal />
      {sheet}
    </>
  );
  await renderScreen(screens, { answers: { [ACCOUNT]: account }, member: 'ada', held });
  const place = screen.queryByTestId('id-card');
  if (place) fireEvent(place, 'layout', { nativeEvent: { layout: { width: 390 } } });
}
const card = () => screen.getByRole('image');

beforeEach(() => back.mockClear());

it.each([
  ['a student', ada, 'Ada, Verified student, Verified until July 1, 2027'],
  ['a graduate', { ...ada, isGraduate: true }, 'Ada, Graduate, Access expires on July 1, 2027'],
  ['a student without an end', { ...ada, expires: null }, 'Ada, Verified student'],
  ['a student whose end can’t be read', { ...ada, expires: 'soon' }, 'Ada, Verified student'],
  ['someone whose status has ended', { ...ada, state: 'Expired' }, 'Ada, Expired'],
])('says of %s in one sentence who they are and until when', async (_, account, sentence) => {
  await open(account);
  expect(card().props.accessibilityLabel).toBe(sentence);
});

it('changes its colours with the member’s status, and keeps those that the member picks', async () => {
  await open(ada, <IdCustomisationModalScreen />);
  const colour = () => StyleSheet.flatten(card().props.style).backgroundColor;
  expect(colour()).toBe(STUDENT_DEFAULT_SWATCH.front.background);
  act(() => useAuthStore.setState({ userIsGraduate: true }));
  expect(colour()).toBe(GRADUATE_DEFAULT_SWATCH.front.background);

  const picked = COLOR_SWATCHES[2]!.front;
  fireEvent.press(screen.getByLabelText(`${picked.background} ${picked.accent}`, { includeHiddenElements: true }));
  await act(() => restart(useIdCustomisationStore));
  act(() => useAuthStore.setState({ userIsGraduate: false }));
  expect(colour()).toBe(picked.background);
});

it.each([
  ['says so while it’s unknown whose card it is', true, 500, { hasTrouble: true, timesBack: 0 }],
  ['says so in a dead spot', false, ada, { hasTrouble: true, timesBack: 0 }],
  ['waits for the account', true, () => new Promise(() => {}), { hasTrouble: false, timesBack: 0 }],
  ['leads visitors back, who have no card', true, { ...ada, state: 'Anon' }, { hasTrouble: false, timesBack: 1 }],
])('%s, and can be left', async (_, isOnline, account, { hasTrouble, timesBack }) => {
  onlineManager.setOnline(isOnline);
  await open(account, undefined, typeof account === 'function' ? 1 : 0);
  onlineManager.setOnline(true);
  expect(screen.queryByText(/something went wrong/) !== null).toBe(hasTrouble);
  expect(screen.queryByTestId('id-card')).toBeNull();
  expect(back).toHaveBeenCalledTimes(timesBack);
  fireEvent.press(screen.getByText('Done'));
  expect(back).toHaveBeenCalledTimes(timesBack + 1);
});
