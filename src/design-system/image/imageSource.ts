import type { ImageSource } from 'expo-image';

import { IMAGES_BASE_URL } from '@/config';

/** Widths in pixels to ask the image host for. */
export const IMAGE_SIZES = { small3x: 256, medium3x: 640, large3x: 1200 } as const;

/** An address, or the number of one of the app's own pictures. */
export type Picture = ImageSource | number;

/** Our image host scales and converts on request; every other source stays as it is. */
export function sizedSource(source: Picture): Picture {
  if (typeof source === 'number' || !source.uri?.startsWith(`${IMAGES_BASE_URL}/`)) return source;
  const width = source.width ?? IMAGE_SIZES.large3x;
  const uri = `${source.uri}${source.uri.includes('?') ? '&' : '?'}w=${width}&format=webp`;
  return { ...source, uri, width };
}
