export type PhotoSource = 'library' | 'camera';

export interface PickedPhoto {
  /** Where it lies on the device. */
  uri: string;
  /** Name of the file. */
  name: string;
  /** Content type; not every phone tells it. */
  mimeType?: string;
}

export interface PhotoPicker {
  /** Asks the member unless they have answered before. "refused" is a no given just now, "denied" an earlier one. */
  allow(source: PhotoSource): Promise<'granted' | 'refused' | 'denied'>;
  /** Null when the member thinks better of it, "denied" when the camera's picture may not be kept on the phone. */
  pick(source: PhotoSource): Promise<PickedPhoto[] | 'denied' | null>;
  /** The photo as a part of a form. */
  formPart(photo: PickedPhoto): Promise<Blob>;
}
