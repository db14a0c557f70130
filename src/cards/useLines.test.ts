import { renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { useLines } from './useLines';

it.each([
  ['a usual phone', 360, 1, [1, 2]],
  ['a narrow phone', 320, 1, [2, 3]],
  ['large letters', 360, 1.5, [2, 3]],
  ['a tablet', 800, 1, [1, 2]],
])('a text on a card that has one line, or two, gets on %s', (_, width, fontScale, lines) => {
  const window = { width, height: 800, scale: 1, fontScale };
  Dimensions.set({ window, screen: window });
  const { result } = renderHook(useLines);
  expect([1, 2].map(result.current)).toEqual(lines);
});
