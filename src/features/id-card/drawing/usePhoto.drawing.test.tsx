import { Skia } from '@shopify/react-native-skia';
import { renderHook, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { usePhoto } from './usePhoto';

Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true }); // else React warns of its own renderer

const ADA = 'https://photos/ada.png';

it.each([
  ['the app’s own copy', '/cache/ada.png', 'file:///cache/ada.png', true],
  ['what the browser keeps', null, ADA, true],
  ['no photo, so that another can be picked, when it didn’t come', null, 'nowhere', false],
])('a card shows %s', async (_, copy, source, isThere) => {
  const picture = Skia.Surface.MakeOffscreen(9, 9)?.makeImageSnapshot().encodeToBytes();
  jest.spyOn(Image, 'prefetch').mockResolvedValue(isThere);
  jest.spyOn(Image, 'getCachePathAsync').mockResolvedValue(copy);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (address !== source) throw new Error('not there');
    return new Response(picture as BodyInit);
  });
  const { result, rerender } = renderHook(({ address }: { address?: string }) => usePhoto(address), {
    initialProps: { address: ADA },
  });
  expect(result.current).toBeUndefined();
  await waitFor(() => expect(result.current).not.toBeUndefined());
  expect(result.current?.width()).toBe(isThere ? 9 : undefined);
  rerender({});
  expect(result.current).toBeNull();
});
