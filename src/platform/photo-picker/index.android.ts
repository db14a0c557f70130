import {
  CameraType,
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

import type { PhotoPicker } from './types';

export type { PhotoSource, PickedPhoto } from './types';

const pickers = {
  library: () => launchImageLibraryAsync({ mediaTypes: 'images', allowsEditing: true, quality: 0.5 }),
  camera: () => launchCameraAsync({ cameraType: CameraType.front, allowsEditing: true, aspect: [1, 1], quality: 1 }),
};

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
    const { assets } = await pickers[source]();
    return assets && assets.map(({ uri, mimeType }) => ({ uri, mimeType, name: uri.slice(uri.lastIndexOf('/') + 1) }));
  },
  // The phone's own form reads the file while it sends it.
  formPart: async ({ uri, name, mimeType }) => ({ uri, name, type: mimeType }) as unknown as Blob,
};
