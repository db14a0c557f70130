import { act, screen } from '@testing-library/react-native';

import { happen } from '@/platform/stand-in';
import { renderScreen } from '@/testing/renderScreen';

import { LifecycleManagementSectionHome } from './LifecycleManagementSectionHome';

const DAY_MS = 86_400_000;

it('counts the last days also where the app is never closed', async () => {
  const expires = new Date(Date.now() + 3.5 * DAY_MS).toISOString();
  const answers = { 'GET account/account/member': { id: 'ada', state: 'Verified', expires } };
  await renderScreen(<LifecycleManagementSectionHome onOpen={() => {}} />, { answers, member: 'ada' });
  expect(screen.getByText('Days left on your student status: 3')).toBeTruthy();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * DAY_MS);
  act(() => happen('appstate', { state: 'active' }));
  clock.mockRestore();
  expect(screen.getByText('Days left on your student status: 1')).toBeTruthy();
});
