import { type SkImage, Skia } from '@shopify/react-native-skia';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';

/** The canvas keeps no pictures, and on a phone it never says that one didn't come: it gets the app's own copy. */
async function fileOf(address: string) {
  if (!address.startsWith('http')) return address;
  const isHere = await Image.prefetch(address);
  const path = await Image.getCachePathAsync(address);
  if (path) return `file://${path}`;
  if (!isHere) throw new Error('The photo didn’t come');
  return address; // a browser keeps it by itself
}

async function loadPhoto(address: string) {
  const data = await Skia.Data.fromURI(await fileOf(address));
  return Skia.Image.MakeImageFromEncoded(data);
}

/** The member's photo: undefined while it's on its way, null without one. It stays until a new one has come. */
export function usePhoto(address: string | undefined) {
  const [photo, setPhoto] = useState<SkImage | null>();
  useEffect(() => {
    if (!address) return undefined;
    let isWanted = true;
    const show = (loaded: SkImage | null) => {
      if (isWanted) setPhoto((former) => loaded ?? former ?? null);
    };
    loadPhoto(address).then(show, () => show(null));
    return () => {
      isWanted = false;
    };
  }, [address]);
  return address ? photo : null;
}
