import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Text } from 'react-native';

import { renderScreen } from '@/testing/renderScreen';
import { useDebugAdsStore } from '@/member';

import { ContentInfoLauncher } from './ContentInfoLauncher';

const push = jest.spyOn(router, 'push').mockImplementation(() => {});

async function show(email: string) {
  await renderScreen(
    <ContentInfoLauncher
      contentId="b-1"
      contentType="benefit"
      context={{ feedName: 'latest', contentType: 'placement' }}
    >
      <Text>the card</Text>
    </ContentInfoLauncher>,
    { answers: { 'GET account/account/member': { id: 'id-ada', state: 'Verified', email } }, member: 'ada' },
  );
  expect(screen.getByText('the card')).toBeTruthy();
  return screen.queryByTestId('help-button');
}

it.each([
  ['ada@quorvex.example', true],
  ['apple.review@quorvex.example', false],
  ['ada@quorvex.example.org', false],
  ['ada@mail.example', false],
])('%s sees the button: %s', async (email, isStaff) => expect((await show(email)) !== null).toBe(isStaff));

it('tells what lies behind the card, until staff switch it off', async () => {
  const button = await show('ada@quorvex.example');
  fireEvent.press(button!);
  const params = { contentId: 'b-1', contentType: 'placement', screenPathname: '/', feedName: 'latest' };
  expect(push).toHaveBeenCalledWith({ pathname: '/content-info-modal', params });
  act(() => useDebugAdsStore.getState().setHideContentHelper(true));
  expect(screen.queryByTestId('help-button')).toBeNull();
});
