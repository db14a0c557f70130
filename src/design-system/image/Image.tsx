import { Image as KitImage, type ImageProps as KitImageProps, type ImageSource } from 'expo-image';
import type { Ref } from 'react';

import { silent } from '../access';
import { type Picture, sizedSource } from './imageSource';
import { placeholders } from './placeholders';

type PlaceholderRequest = { preset: keyof typeof placeholders };

export type ImageProps = Omit<KitImageProps, 'source' | 'placeholder'> & {
  source?: Picture | Picture[] | null;
  placeholder?: PlaceholderRequest | KitImageProps['placeholder'];
  ref?: Ref<KitImage>;
};

const isPresetRequest = (placeholder: unknown): placeholder is PlaceholderRequest =>
  typeof placeholder === 'object' &&
  placeholder !== null &&
  'preset' in placeholder &&
  Object.hasOwn(placeholders, String(placeholder.preset));

/** A picture without a name is decoration. The browser takes the name from here, the phone from the label itself. */
const accessOf = (name: string | undefined) =>
  name ? ({ accessibilityRole: 'image', role: 'img', 'aria-label': name } as const) : silent;

export function Image({
  source,
  placeholder,
  recyclingKey,
  alt,
  accessibilityLabel = alt,
  style,
  ...props
}: ImageProps) {
  const sources = [source ?? []].flat().map(sizedSource);
  const first = sources[0];
  const address = typeof first === 'object' ? first.uri : undefined;

  return (
    <KitImage
      cachePolicy="memory-disk"
      {...accessOf(accessibilityLabel)}
      accessibilityLabel={accessibilityLabel}
      style={[{ backgroundColor: 'transparent' }, style]}
      {...(isPresetRequest(placeholder)
        ? { placeholder: placeholders[placeholder.preset], placeholderContentFit: 'cover' }
        : { placeholder })}
      source={first === undefined ? undefined : ((Array.isArray(source) ? sources : first) as ImageSource)}
      // A recycled view must not show its last picture while the next one loads.
      recyclingKey={first === undefined ? undefined : (recyclingKey ?? address)}
      transition={150}
      // The browser's own dragging of pictures would take every swipe that begins on one.
      draggable={false}
      {...props}
    />
  );
}
