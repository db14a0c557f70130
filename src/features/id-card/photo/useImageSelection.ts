import { useActionSheet } from '@expo/react-native-action-sheet';

import { useTranslation } from '@/locales';
import { Logger } from '@/logging';
import { showAlert } from '@/platform/alert';
import { opener } from '@/platform/opener';
import { photoPicker } from '@/platform/photo-picker';
import { track } from '@/reporting';

import { usePostMemberAvatar } from './usePostMemberAvatar';

const LIBRARY = {
  source: 'library',
  option: 'AccountTerms.SelectFromGalleryInstruction',
  title: 'AppTerms.MediaLibraryNotAvailableTitle',
  message: 'AppTerms.MediaLibraryNotAvailableDescription',
} as const;

const CAMERA = {
  source: 'camera',
  option: 'AccountTerms.UseCameraInstruction',
  title: 'AppTerms.CameraNotAvailableTitle',
  message: 'AppTerms.CameraNotAvailableDescription',
} as const;

/** In the order in which the menu offers them. */
const SOURCES = [LIBRARY, CAMERA];

type Source = typeof LIBRARY | typeof CAMERA;

interface Options {
  onPhotoChanged: (uri: string) => void;
  /** The photo that was shown already didn't arrive. */
  onPhotoRefused: (uri: string) => void;
}

/** The menu from which a member picks or takes their photo. */
export function useImageSelection({ onPhotoChanged, onPhotoRefused }: Options) {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();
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

  function openImageSelectionMenu() {
    const options = [...SOURCES.map(({ option }) => t(option)), t('ActionTerms.Cancel')];
    showActionSheetWithOptions(
      {
        title: t('AccountTerms.EditPhotoInstruction'),
        options,
        cancelButtonIndex: SOURCES.length,
        useModal: true, // a dialog, with the card out of reach behind it
      },
      (choice) => {
        const chosen = choice === undefined ? undefined : SOURCES[choice];
        if (chosen)
          changePhoto(chosen).catch((error: unknown) => Logger.error('avatar', 'Error changing the photo', error));
      },
    );
  }
  return { openImageSelectionMenu };
}
