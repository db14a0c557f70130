import { fireEvent, renderHook } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { type ReactElement, useState } from 'react';
import { Keyboard } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ThemeProvider, theme } from '@/design-system';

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
])('a header on %j has a title that can be read', (backgroundColor, background, title) => {
  const { generateVisibleHeaderScreenOptions } = renderHook(useGetScreenOptions, { wrapper }).result.current;
  expect(generateVisibleHeaderScreenOptions({ backgroundColor })).toMatchObject({
    headerStyle: { backgroundColor: background },
    headerTitleStyle: { color: title, fontSize: 16 },
  });
});

it('leaves the search by the arrow, and only clears it by the cross', () => {
  const onPress = jest.fn();
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  function Search() {
    const [searchTerm, setSearchTerm] = useState('');
    return (
      <SearchNavigationHeader
        placeholder="Search"
        searchTerm={searchTerm}
        onChangeSearch={setSearchTerm}
        onPress={onPress}
      />
    );
  }
  renderRouter({ _layout: () => <Stack />, index: Search }, { wrapper });
  const field = () => screen.getByLabelText('Search');
  expect(screen.queryByLabelText('Back')).toBeNull();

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
