import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { openRoute, settleRoute } from '@/testing/openRoute';

import { StatusSelectionScreen } from './StatusSelectionScreen';

const go = async (step: () => void) => {
  act(step);
  await settleRoute();
};

it.each([
  ['Stay as a graduate', '/lists/summer', '/'],
  ['Re-verify as a student', '/verify?action=reverify', '/lists/summer'],
])('%s: leads to %s, and back from there to %s', async (choice, path, before) => {
  const app = await openRoute({ 'status-selection': StatusSelectionScreen }, '/', {});
  await go(() => router.push('/lists/summer'));
  await go(() => router.push('/status-selection'));
  await go(() => fireEvent.press(screen.getByText(choice)));
  expect(app.getPathnameWithParams()).toBe(path);
  await go(() => router.back());
  expect(app.getPathnameWithParams()).toBe(before);
});
