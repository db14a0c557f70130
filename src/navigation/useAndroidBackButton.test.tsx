import { router } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { act, renderRouter } from 'expo-router/testing-library';
import { BackHandler, DeviceEventEmitter } from 'react-native';

import { useAndroidBackButton } from './useAndroidBackButton';

function Home() {
  useAndroidBackButton();
  return null;
}

it('the phone’s back button closes the app on its screen, and leads back there from another', async () => {
  const exitApp = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  const app = renderRouter({ _layout: () => <Tabs />, index: Home, saved: () => null }, { initialUrl: '/saved' });
  for (const path of ['/', '/saved'] as const) await act(async () => router.navigate(path));
  const press = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress', {}));
  await press();
  expect([app.getPathname(), exitApp.mock.calls.length]).toEqual(['/', 0]);
  await press();
  expect([app.getPathname(), exitApp.mock.calls.length]).toEqual(['/', 1]);
});
