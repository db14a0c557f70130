import { record, standInState } from '@/platform/stand-in';

import { chooseFiles } from './chooseFiles';
import type { PhotoPicker } from './types';

export type { PhotoSource, PickedPhoto } from './types';

/** Picks through the browser's own file chooser. */
export const photoPicker: PhotoPicker = {
  async allow(source) {
    record('photo-picker', 'allow', { source });
    const { device } = await standInState();
    const answer = source === 'camera' ? device.camera : device.photos;
    return answer === 'denied' ? 'denied' : 'granted';
  },
  async pick(source) {
    record('photo-picker', 'pick', { source });
    const files = await chooseFiles(source === 'camera');
    return files && files.map((file) => ({ uri: URL.createObjectURL(file), name: file.name, mimeType: file.type }));
  },
  formPart: async ({ uri }) => (await fetch(uri)).blob(),
};
