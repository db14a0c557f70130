import { act, fireEvent, renderHook } from '@testing-library/react-native';
import { Stack, router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { type ReactElement, useState } from 'react';
import { Keyboard } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ThemeProvider, theme } from '@/design-system';

import { AreaStack } from '../areas/AreaStack';
import { SearchNavigationHeader } from './SearchNavigationHeader';
import { useGetScreenOptions } from './useGetScreenOptions';

const { colors } = theme;

const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 24, left: 0, right: 0, bottom: 0 } };

const wrapper = ({ children }: { children: ReactElement }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <ThemeProvider>{children}</ThemeProvider>
  </SafeAreaProvider>
);

it.each([
  [undefined, colors.background_secondary, colors.secondary],
  ['#FFFFFF', '#FFFFFF', colors.secondary],
  ['#000000', '#000000', colors.white],
  ['no colour', 'no colour', colors.white],
  ['', '', colors.white],
])('a header on %j has a title and a button that can be read', (backgroundColor, background, title) => {
  const { generateVisibleHeaderScreenOptions } = renderHook(useGetScreenOptions, { wrapper }).result.current;
  expect(generateVisibleHeaderScreenOptions({ backgroundColor })).toMatchObject({
    headerStyle: { backgroundColor: background },
    headerTitleStyle: { color: title, fontSize: 16 },
    headerTintColor: title, // of the close button
  });
});

it('leads back out of an area by its header, if it has one', async () => {
  const app = renderRouter(
    {
      _layout: () => <Stack screenOptions={{ headerShown: false }} />,
      index: () => null,
      'with/_layout': () => <AreaStack hasHeader />,
      'with/index': () => null,
      'without/_layout': () => <AreaStack />,
      'without/index': () => null,
    },
    { wrapper },
  );
  await act(async () => router.push('/without'));
  expect(screen.queryByLabelText('Back')).toBeNull();
  await act(async () => router.push('/with'));
  fireEvent.press(screen.getByLabelText('Back'));
  await act(async () => jest.advanceTimersByTime(50)); // the button answers at the next frame
  expect(app.getPathname()).toBe('/without');
});

it('leaves the search by the arrow, and only clears it by the cross', () => {
  const [onPress, onFocused] = [jest.fn(), jest.fn()];
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  function Search() {
    const [searchTerm, setSearchTerm] = useState('');
    return (
      <SearchNavigationHeader
        placeholder="Search"
        searchTerm={searchTerm}
        onChangeSearch={setSearchTerm}
        onPress={onPress}
        onFocused={onFocused}
      />
    );
  }
  renderRouter({ _layout: () => <Stack />, index: Search }, { wrapper });
  const field = () => screen.getByLabelText('Search');
  expect(screen.queryByLabelText('Back')).toBeNull();
  fireEvent(field(), 'focus');
  expect(screen.getByLabelText('Back')).toBeTruthy();
  fireEvent(field(), 'blur');
  expect(screen.queryByLabelText('Back')).toBeNull();
  expect(onFocused.mock.calls).toEqual([[true], [false]]);

  fireEvent.changeText(field(), 'p');
  fireEvent.press(screen.getByLabelText('Cancel'));
  expect(onPress).toHaveBeenCalledWith({ type: 'cancel', searchTerm: 'p' });
  expect(field().props.value).toBe('');
  expect(dismiss).not.toHaveBeenCalled();

  fireEvent.changeText(field(), 'p');
  fireEvent.press(screen.getByLabelText('Back'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(field().props.value).toBe('');
  expect(dismiss).toHaveBeenCalled();
});
