import { onlineManager } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import { useGetMemberAccount } from '@/member';
import { photoPicker } from '@/platform/photo-picker';
import { recorded } from '@/platform/stand-in';
import { segment } from '@/reporting';
import { AppFrame, settle } from '@/testing/renderScreen';
import { requests, serve, signIn } from '@/testing/services';

import { useShownPhoto } from './useShownPhoto';

const mockChoose = jest.fn((_: object, onChoice: (option: number) => void) => onChoice(0));
jest.mock('@expo/react-native-action-sheet', () => ({
  useActionSheet: () => ({ showActionSheetWithOptions: mockChoose }),
}));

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

it.each([
  ['keeps a first photo', ada, 200, 'file:///DCIM/new.png', true],
  ['has no photo again when the first one didn’t arrive', ada, 500, undefined, false],
  ['shows the former photo when the new one didn’t arrive', withPhoto, 500, 'https://photos/old.jpg', true],
])('%s', async (_, account, status, shownAtLast, isSet) => {
  trackEvent.mockClear();
  let arrive = () => {};
  const arrival = new Promise<number>((resolve) => (arrive = () => resolve(status)));
  serve({ 'GET account/account/member': account, 'POST account/id/photo': () => arrival });
  signIn('ada');
  const { result: card } = renderHook(useCardPhoto, { wrapper: AppFrame });
  await settle();

  onlineManager.setOnline(false); // a photo that waited for the network would be lost when the app closes
  act(() => card.current.openImageSelectionMenu());
  await settle(1);
  expect(requests).toContain('POST account/id/photo');
  onlineManager.setOnline(true);
  expect(card.current).toMatchObject({ avatarPhoto: 'file:///DCIM/new.png', isSet: true });
  expect(formPart).toHaveBeenLastCalledWith(expect.objectContaining({ mimeType: 'image/png' }));
  await act(async () => arrive());
  await settle();
  expect(card.current).toMatchObject({ avatarPhoto: shownAtLast, isSet });
  const events = trackEvent.mock.calls.map(([{ eventName }]) => eventName);
  expect(events.includes('Account Photo Uploaded')).toBe(status === 200);
});

it('says why an old phone takes no picture', async () => {
  mockChoose.mockImplementationOnce((_, onChoice) => onChoice(1));
  pick.mockResolvedValueOnce('denied');
  const { result: card } = renderHook(useCardPhoto, { wrapper: AppFrame });
  act(() => card.current.openImageSelectionMenu());
  await settle();
  const alert = recorded.find(({ service }) => service === 'alert');
  expect(alert?.args).toMatchObject({ title: 'Quorvex doesn’t have access to your photos' });
});
