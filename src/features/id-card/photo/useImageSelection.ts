import { useTranslation } from '@/locales';
import { Logger } from '@/logging';
import { showAlert } from '@/platform/alert';
import { opener } from '@/platform/opener';
import { photoPicker } from '@/platform/photo-picker';
import { track } from '@/reporting';

import { usePostMemberAvatar } from './usePostMemberAvatar';

export const LIBRARY = {
  source: 'library',
  option: 'AccountTerms.SelectFromGalleryInstruction',
  title: 'AppTerms.MediaLibraryNotAvailableTitle',
  message: 'AppTerms.MediaLibraryNotAvailableDescription',
} as const;

export const CAMERA = {
  source: 'camera',
  option: 'AccountTerms.UseCameraInstruction',
  title: 'AppTerms.CameraNotAvailableTitle',
  message: 'AppTerms.CameraNotAvailableDescription',
} as const;

export type Source = typeof LIBRARY | typeof CAMERA;

interface Options {
  onPhotoChanged: (uri: string) => void;
  /** The photo that was shown already didn't arrive. */
  onPhotoRefused: (uri: string) => void;
}

/** Lets a member pick or take their photo. */
export function useImageSelection({ onPhotoChanged, onPhotoRefused }: Options) {
  const { t } = useTranslation();
  const { mutateAsync: upload } = usePostMemberAvatar();

  function explainDenial({ title, message }: Source) {
    const openSettings = () =>
      void opener.openSettings().catch((error: unknown) => Logger.error('avatar', 'Error opening settings', error));
    showAlert({
      title: t(title),
      message: t(message),
      buttons: [{ text: t('ActionTerms.Cancel') }, { text: t('Terms.Settings'), onPress: openSettings }],
    });
  }

  async function changePhoto(chosen: Source) {
    const { source } = chosen;
    const permission = await photoPicker.allow(source);
    if (permission === 'denied') explainDenial(chosen);
    if (permission !== 'granted') return;
    const photos = await photoPicker.pick(source);
    if (!photos) return;
    // An old phone keeps what its camera takes among the member's photos.
    if (photos === 'denied') return explainDenial(LIBRARY);
    const [photo] = photos;
    if (!photo || photos.length > 1) {
      Logger.error('avatar', `Obtaining media from user ${source}`);
      return;
    }
    onPhotoChanged(photo.uri);
    try {
      await upload(photo);
      void track('Account Photo Uploaded', {});
    } catch {
      onPhotoRefused(photo.uri); // logged by the upload
    }
  }

  return (chosen: Source) =>
    void changePhoto(chosen).catch((error: unknown) => Logger.error('avatar', 'Error changing the photo', error));
}
