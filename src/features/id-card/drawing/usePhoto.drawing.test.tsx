import { Skia } from '@shopify/react-native-skia';
import { onlineManager } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';

import { promisesRun } from '@/testing/promisesRun';

import { usePhoto } from './usePhoto';

Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true }); // else React warns of its own renderer

let mockIsInSight = true;
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsInSight }));

const ADA = 'https://photos/ada.png';
const PICKED = 'file:///DCIM/new.png';

const photoOf = (side: number) =>
  new Response(Skia.Surface.MakeOffscreen(side, side)?.makeImageSnapshot().encodeToBytes() as BodyInit);

it.each([
  ['the app’s own copy', '/cache/ada.png', 'file:///cache/ada.png', true, 9],
  ['the same in a dead spot', '/cache/ada.png', 'file:///cache/ada.png', false, 9],
  ['what the browser keeps', null, ADA, true, 9],
  ['what the member has just picked', null, PICKED, false, 9, PICKED],
  ['no photo, so that another can be picked, when it didn’t come', null, 'nowhere', false, undefined],
])('a card shows %s', async (_, copy, source, isThere, width, photo = ADA) => {
  jest.spyOn(Image, 'prefetch').mockResolvedValue(isThere);
  jest.spyOn(Image, 'getCachePathAsync').mockResolvedValue(copy);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (address !== source) throw new Error('not there');
    return photoOf(9);
  });
  const { result, rerender } = renderHook(({ address }: { address?: string }) => usePhoto(address), {
    initialProps: { address: photo },
  });
  expect(result.current).toBeUndefined();
  await waitFor(() => expect(result.current).not.toBeUndefined());
  expect(result.current?.width()).toBe(width);
  rerender({});
  expect(result.current).toBeNull();
});

it('a card keeps its photo when a former one comes late, and when another one doesn’t come', async () => {
  let arrive = () => {};
  const answers: Record<string, Promise<Response>> = {
    [ADA]: new Promise((resolve) => (arrive = () => resolve(photoOf(9)))),
    'https://photos/new.png': Promise.resolve(photoOf(5)),
  };
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  jest.spyOn(Image, 'getCachePathAsync').mockResolvedValue(null);
  const load = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation((address) => answers[String(address)] ?? Promise.reject());
  const { result, rerender } = renderHook(usePhoto, { initialProps: ADA });
  rerender('https://photos/new.png');
  await waitFor(() => expect(result.current?.width()).toBe(5));
  arrive();
  rerender('https://photos/lost.png');
  await waitFor(() => expect(load).toHaveBeenLastCalledWith('https://photos/lost.png'));
  await act(promisesRun);
  expect(result.current?.width()).toBe(5);
});

it.each([
  ['the connection returns', () => onlineManager.setOnline(false), () => onlineManager.setOnline(true)],
  ['the tab is opened again', () => (mockIsInSight = false), () => (mockIsInSight = true)],
])('a photo that didn’t come is there once %s, and never one that was refused', async (_, leave, comeBack) => {
  let isThere = false;
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  jest.spyOn(Image, 'getCachePathAsync').mockResolvedValue(null);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (address === PICKED) return photoOf(5);
    if (!isThere) throw new Error('not there');
    return photoOf(9);
  });
  const { result, rerender } = renderHook(usePhoto, { initialProps: ADA });
  await waitFor(() => expect(result.current).toBeNull());
  rerender(PICKED);
  await waitFor(() => expect(result.current?.width()).toBe(5));
  act(() => void leave());
  rerender(ADA);
  await act(promisesRun);
  expect(result.current).toBeNull();
  isThere = true;
  act(() => void comeBack());
  rerender(ADA);
  await waitFor(() => expect(result.current?.width()).toBe(9));
});
