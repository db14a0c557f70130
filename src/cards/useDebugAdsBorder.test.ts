import { renderHook } from '@testing-library/react-native';

import { useDebugAdsStore } from '@/member';

import { useDebugAdsBorder } from './useDebugAdsBorder';

it.each([
  [true, true, true],
  [true, false, true],
  [true, undefined, false],
  [false, true, false],
])('switch %s, marked as an advert %s: border %s', (isOn, debugAds, hasBorder) => {
  useDebugAdsStore.getState().setShowDebugAds(isOn);
  expect(renderHook(() => useDebugAdsBorder(debugAds, 13)).result.current !== undefined).toBe(hasBorder);
});
