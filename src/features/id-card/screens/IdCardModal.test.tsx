import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Image } from '@/design-system';
import { refetchGetMemberAccount, useAuthStore } from '@/member';
import { createKeyValueStore } from '@/platform/key-value';
import { renderScreen, settle } from '@/testing/renderScreen';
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
const ada = { id: 'ada', name: 'Ada', state: 'Verified', expires: '2027-07-02T02:00:00Z', regionCode: 'GB' };
const withPhoto = { ...ada, photoIsSet: true, photoUrl: 'https://photos/ada.png' };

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
const withoutMarks = (text: string) => text.replace(/[\u2066\u2069]/g, ''); // which hold a date together in Arabic

beforeEach(() => back.mockClear());
afterEach(() => onlineManager.setOnline(true));

it.each([
  ['a student', withPhoto, 'Ada, Verified student, Verified until 1 July 2027'],
  ['a graduate', { ...ada, isGraduate: true }, 'Ada, Graduate, Access expires on 1 July 2027'],
  ['a student without an end', { ...ada, expires: null }, 'Ada, Verified student'],
  ['a student whose end can’t be read', { ...ada, expires: 'soon' }, 'Ada, Verified student'],
  ['someone whose status has ended', { ...ada, state: 'Expired' }, 'Ada, Expired'],
  ['someone who has yet to prove theirs', { ...ada, state: 'Registered', expires: null }, 'Ada, Not verified'],
])('tells of %s who they are and until when, also in one sentence', async (_, account, sentence) => {
  await open(account);
  expect(card().props.accessibilityLabel).toBe(sentence);
  const said = within(card());
  for (const part of sentence.split(/, (?!\d)/)) {
    expect(said.getAllByText(part, { normalizer: withoutMarks })).not.toHaveLength(0);
  }
  const photos = said.UNSAFE_queryAllByType(Image).map(({ props }) => props.source);
  expect(photos).toEqual(account === withPhoto ? [{ uri: withPhoto.photoUrl }] : []);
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

it('an update finds the colours that the last release has kept', async () => {
  const state = COLOR_SWATCHES[3]!;
  createKeyValueStore('stores').set('id-customisation-storage', JSON.stringify({ state, version: 0 }));
  await act(() => useIdCustomisationStore.persist.rehydrate());
  expect(useIdCustomisationStore.getState()).toMatchObject(state);
});

it.each([
  ['hangs', () => new Promise<never>(() => {}), 1],
  ['fails', 500, 0],
])('shows the card that the app knows while the account service %s', async (_, answer, held) => {
  const answers = [ada, answer];
  await open(() => answers.shift() ?? answer);
  act(() => void refetchGetMemberAccount());
  await settle(held);
  expect(card()).toBeTruthy();
});

it.each([
  ['says so while it’s unknown whose card it is', true, 500, { hasTrouble: true, timesBack: 0 }],
  ['says so in a dead spot', false, ada, { hasTrouble: true, timesBack: 0 }],
  ['waits for the account', true, () => new Promise(() => {}), { hasTrouble: false, timesBack: 0 }],
  ['leads visitors back, who have no card', true, { ...ada, state: 'Anon' }, { hasTrouble: false, timesBack: 1 }],
])('%s, and can be left', async (_, isOnline, account, { hasTrouble, timesBack }) => {
  onlineManager.setOnline(isOnline);
  await open(account, undefined, typeof account === 'function' ? 1 : 0);
  expect(screen.queryByText('Try again') !== null).toBe(hasTrouble);
  expect(screen.queryByTestId('id-card')).toBeNull();
  expect(back).toHaveBeenCalledTimes(timesBack);
  fireEvent.press(screen.getByText('Done'));
  expect(back).toHaveBeenCalledTimes(timesBack + 1);
});
