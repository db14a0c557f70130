import { Image as KitImage, type ImageProps as KitImageProps, type ImageSource } from 'expo-image';
import { type Ref, useState } from 'react';

import { silent } from '../access';
import { type Picture, sizedSource } from './imageSource';
import { NextTry } from './NextTry';
import { placeholders } from './placeholders';

type PlaceholderRequest = { preset: keyof typeof placeholders };

export type ImageProps = Omit<KitImageProps, 'source' | 'placeholder' | 'onError'> & {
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
  const [isLost, setLost] = useState(false);
  const [attempt, setAttempt] = useState(1);
  const sources = [source ?? []].flat().map(sizedSource);
  const first = sources[0];
  const address = typeof first === 'object' ? first.uri : undefined;

  function tryAgain() {
    setLost(false);
    setAttempt(attempt + 1);
  }

  return (
    <>
      {isLost && <NextTry onReturn={tryAgain} />}
      <KitImage
        key={attempt} // the kit itself never asks again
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
        // It may come late, from a time without a source or with another one: what shows by now has to stay.
        onError={() => setLost(true)}
        onLoad={() => setLost(false)}
        transition={150}
        // The browser's own dragging of pictures would take every swipe that begins on one.
        draggable={false}
        {...props}
      />
    </>
  );
}
