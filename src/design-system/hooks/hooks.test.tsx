import { act, renderHook } from '@testing-library/react-native';
import { HeaderHeightContext } from 'expo-router/react-navigation';
import type { PropsWithChildren } from 'react';
import { AppState } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { happen } from '@/platform/stand-in';

import { useAppState, useDeepCompareMemoize, useInsets } from '.';

test.each([
  ['no header', undefined, 24, { top: 40, bottom: 84 }],
  ['a hidden header', 0, 24, { top: 40, bottom: 84 }],
  ['a header', 56.4, 24, { top: 57, bottom: 84 }],
])('insets under %s', (_, headerHeight, top, expected) => {
  const metrics = { frame: { x: 0, y: 0, width: 390, height: 800 }, insets: { top, bottom: 0, left: 0, right: 0 } };
  const wrapper = ({ children }: PropsWithChildren) => (
    <SafeAreaProvider initialMetrics={metrics}>
      <HeaderHeightContext value={headerHeight}>{children}</HeaderHeightContext>
    </SafeAreaProvider>
  );
  expect(renderHook(useInsets, { wrapper }).result.current).toEqual(expected);
});

test('the app state is unknown while drawn first, then follows the phone', () => {
  AppState.currentState = 'active';
  const states: unknown[] = [];
  renderHook(() => states.push(useAppState().appState));
  expect(states).toEqual([undefined, 'active']);
  act(() => happen('appstate', { state: 'background' }));
  expect(states.at(-1)).toBe('background');
});

test('an equal value keeps the earlier object', () => {
  const first = { id: '1', tab: 'a' };
  const { result, rerender } = renderHook(useDeepCompareMemoize, { initialProps: first });
  rerender({ id: '1', tab: 'a' });
  expect(result.current).toBe(first);
  rerender({ id: '2', tab: 'a' });
  expect(result.current).toEqual({ id: '2', tab: 'a' });
});
