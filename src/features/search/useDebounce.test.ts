import { act, renderHook } from '@testing-library/react-native';

import { useDebounce } from './useDebounce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['what is typed waits for a pause', ['t', 'tr', 'tra'], 149, ''],
  ['after it, only the last counts', ['t', 'tr', 'tra'], 150, 'tra'],
  ['what is pasted comes at once', ['travel'], 0, 'travel'],
  ['what is taken back waits', ['travel', ''], 149, ''],
])('%s', (_, texts, afterMs, expected) => {
  const { result, rerender } = renderHook(({ text }: { text: string }) => useDebounce(text, 150), {
    initialProps: { text: '' },
  });
  texts.forEach((text) => rerender({ text }));
  act(() => jest.advanceTimersByTime(afterMs));
  expect(result.current).toBe(expected);
});
