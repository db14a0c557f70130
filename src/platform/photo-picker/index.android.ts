import {
  CameraType,
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

import type { PhotoPicker, PhotoSource } from './types';

export type { PhotoSource, PickedPhoto } from './types';

const pickers = {
  library: () => launchImageLibraryAsync({ mediaTypes: 'images', allowsEditing: true, quality: 0.5 }),
  camera: () => launchCameraAsync({ cameraType: CameraType.front, allowsEditing: true, aspect: [1, 1], quality: 1 }),
};

/** Up to Android 9, the package takes no picture unless it may also write files, and asks for that itself. */
const isDenial = (error: unknown) => (error as { code?: unknown }).code === 'ERR_USER_REJECTED_PERMISSIONS';

async function takenFrom(source: PhotoSource) {
  try {
    return (await pickers[source]()).assets;
  } catch (error) {
    if (isDenial(error)) return 'denied';
    throw error;
  }
}

export const photoPicker: PhotoPicker = {
  async allow(source) {
    // The system's own gallery hands over what was picked, and nothing else: it needs no permission.
    if (source === 'library') return 'granted';
    const known = await getCameraPermissionsAsync();
    if (known.granted) return 'granted';
    if (!known.canAskAgain) return 'denied';
    return (await requestCameraPermissionsAsync()).granted ? 'granted' : 'refused';
  },
  async pick(source) {
    const assets = await takenFrom(source);
    if (!assets || assets === 'denied') return assets;
    return assets.map(({ uri, mimeType }) => ({ uri, mimeType, name: uri.slice(uri.lastIndexOf('/') + 1) }));
  },
  // The phone's own form reads the file while it sends it.
  formPart: async ({ uri, name, mimeType }) => ({ uri, name, type: mimeType }) as unknown as Blob,
};
