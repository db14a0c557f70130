import { onlineManager } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { refetchGetMemberAccount, rememberedAccount, useGetMemberAccount } from '@/member';
import { showAlert } from '@/platform/alert';
import { photoPicker } from '@/platform/photo-picker';
import { recorded, steer } from '@/platform/stand-in';
import { segment } from '@/reporting';
import { AppFrame, settle } from '@/testing/renderScreen';
import { requests, sent, serve, signIn } from '@/testing/services';

import { CAMERA, LIBRARY } from './useImageSelection';
import { useShownPhoto } from './useShownPhoto';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const pick = jest.spyOn(photoPicker, 'pick').mockResolvedValue([{ uri: 'file:///DCIM/new.png', name: 'new.png' }]);
const formPart = jest.spyOn(photoPicker, 'formPart').mockResolvedValue(new Blob(['photo']));

const ada = { id: 'ada', name: 'Ada', state: 'Verified', regionCode: 'GB' };
const withPhoto = { ...ada, photoIsSet: true, photoUrl: 'https://photos/old.jpg' };

/** As the screens that show the card do it. */
function useCardPhoto() {
  const { data } = useGetMemberAccount();
  return { ...useShownPhoto(data?.photoIsSet ? data.photoUrl : undefined), isSet: data?.photoIsSet ?? false };
}

/** Plays the account service, which tells of the photo that came last, unless it's slow. */
function servePhotos(account: object, answer: (upload: number) => Promise<number>, isSlow = false) {
  let uploads = 0;
  let photo = {};
  serve({
    'GET account/account/member': () => ({ ...account, ...photo }),
    async 'POST account/id/photo'() {
      const upload = ++uploads;
      const status = await answer(upload);
      if (status === 200 && !isSlow) photo = { photoIsSet: true, photoUrl: `https://photos/${upload}.png` };
      return status;
    },
  });
  signIn('ada');
}

it.each([
  ['has the first photo as the service keeps it', ada, 200, 'https://photos/1.png', true],
  ['has no photo again when the first one didn’t arrive', ada, 500, undefined, false],
  ['shows the former photo when the new one didn’t arrive', withPhoto, 500, 'https://photos/old.jpg', true],
])('%s', async (_, account, status, shownAtLast, isSet) => {
  trackEvent.mockClear();
  let arrive = () => {};
  const arrival = new Promise<number>((resolve) => (arrive = () => resolve(status)));
  servePhotos(account, () => arrival);
  const { result: card } = renderHook(useCardPhoto, { wrapper: AppFrame });
  await settle();

  onlineManager.setOnline(false); // a photo that waited for the network would be lost when the app closes
  act(() => card.current.changePhoto(LIBRARY));
  await settle(1);
  expect(requests).toContain('POST account/id/photo');
  expect(sent.at(-1)?.timeout).toBeGreaterThan(60_000); // a camera's picture on a weak line
  expect(sent.at(-1)?.data.has('photo')).toBe(true);
  expect(card.current).toMatchObject({ avatarPhoto: 'file:///DCIM/new.png', isSet: true });
  expect(formPart).toHaveBeenLastCalledWith(expect.objectContaining({ mimeType: 'image/png' }));
  await act(async () => arrive());
  await settle();
  expect(card.current).toMatchObject({ avatarPhoto: status === 200 ? 'file:///DCIM/new.png' : shownAtLast, isSet });
  onlineManager.setOnline(true);
  await settle();
  expect(card.current).toMatchObject({ avatarPhoto: shownAtLast, isSet });
  const events = trackEvent.mock.calls.map(([{ eventName }]) => eventName);
  expect(events.includes('Account Photo Uploaded')).toBe(status === 200);
});

it('a photo on its way stays when the account is fetched meanwhile, and comes from the service after that', async () => {
  let arrive = () => {};
  servePhotos(ada, () => new Promise((resolve) => (arrive = () => resolve(200))));
  const { result: card } = renderHook(useCardPhoto, { wrapper: AppFrame });
  await settle();
  act(() => card.current.changePhoto(LIBRARY));
  await settle(1);
  act(() => void refetchGetMemberAccount());
  await settle(1);
  expect(card.current).toMatchObject({ avatarPhoto: 'file:///DCIM/new.png', isSet: true });
  expect(rememberedAccount.read('auth0|ada')?.photoUrl).toBeUndefined(); // the file may be gone at the next start
  arrive();
  await settle();
  expect(card.current).toMatchObject({ avatarPhoto: 'https://photos/1.png', isSet: true });
});

it('a new photo stays while the service still tells of the former', async () => {
  servePhotos(withPhoto, async () => 200, true);
  const { result: card } = renderHook(useCardPhoto, { wrapper: AppFrame });
  await settle();
  act(() => card.current.changePhoto(LIBRARY));
  await settle();
  expect(card.current.avatarPhoto).toBe('file:///DCIM/new.png');
});

it.each([
  ['stays when that one fails', 200, 'https://photos/2.png'],
  ['goes when both fail', 500, 'https://photos/old.jpg'],
  ['goes when both fail in a dead spot', 500, 'https://photos/old.jpg', false],
])('a photo picked while another is on its way %s', async (_, status, shownAtLast, isOnline = true) => {
  const arrivals: ((status: number) => void)[] = [];
  servePhotos(withPhoto, () => new Promise((resolve) => arrivals.push(resolve)));
  const { result: card } = renderHook(useCardPhoto, { wrapper: AppFrame });
  await settle();
  for (const name of ['1.png', '2.png']) {
    pick.mockResolvedValueOnce([{ uri: `file:///${name}`, name }]);
    act(() => card.current.changePhoto(LIBRARY));
    await settle(2);
  }
  expect(arrivals).toHaveLength(1); // the service keeps the one that comes last
  await act(async () => arrivals[0]?.(500));
  await settle(1);
  expect(card.current.avatarPhoto).toBe('file:///2.png');
  onlineManager.setOnline(isOnline);
  await act(async () => arrivals[1]?.(status));
  await settle(isOnline ? 0 : 1);
  expect(card.current.avatarPhoto).toBe(shownAtLast);
  onlineManager.setOnline(true);
});

it.each([
  ['it was refused the camera', () => steer({ device: { camera: 'denied' } }), /access to your camera/],
  ['an old phone keeps no pictures', () => pick.mockResolvedValueOnce('denied'), /access to your photos/],
])('says that %s, and leads to the settings', async (_, refuse, title) => {
  jest.mocked(showAlert).mockClear();
  steer({ device: { camera: 'granted' } });
  refuse();
  const { result: card } = renderHook(useCardPhoto, { wrapper: AppFrame });
  act(() => card.current.changePhoto(CAMERA));
  await settle();
  expect(showAlert).toHaveBeenCalledTimes(1);
  const [alert] = jest.mocked(showAlert).mock.lastCall ?? [];
  expect(alert?.title).toMatch(title);
  recorded.splice(0);
  alert?.buttons.find(({ text }) => text === 'Settings')?.onPress?.();
  expect(recorded).toEqual([expect.objectContaining({ call: 'openSettings' })]);
});
