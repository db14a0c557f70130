import { Stack, router } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { act, renderRouter } from 'expo-router/testing-library';
import { BackHandler, DeviceEventEmitter } from 'react-native';

import { useAndroidBackButton } from './useAndroidBackButton';

function Home() {
  useAndroidBackButton();
  return null;
}

const exitApp = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
const press = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress', {}));

it('the phone’s back button closes the app on its screen, and leads back there from another', async () => {
  const app = renderRouter({ _layout: () => <Tabs />, index: Home, saved: () => null }, { initialUrl: '/saved' });
  for (const path of ['/', '/saved'] as const) await act(async () => router.navigate(path));
  await press();
  expect([app.getPathname(), exitApp.mock.calls.length]).toEqual(['/', 0]);
  await press();
  expect([app.getPathname(), exitApp.mock.calls.length]).toEqual(['/', 1]);
});

it('leads back to the offer above which the member looked for others', async () => {
  exitApp.mockClear();
  const app = renderRouter({ _layout: () => <Stack />, index: Home, offer: () => null }, { initialUrl: '/offer' });
  await act(async () => router.push('/'));
  expect(app.getPathname()).toBe('/');
  await press();
  expect([app.getPathname(), exitApp.mock.calls.length]).toEqual(['/offer', 0]);
});
