import { type SkImage, Skia } from '@shopify/react-native-skia';
import { onlineManager } from '@tanstack/react-query';
import { Image } from 'expo-image';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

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

interface Photo {
  address: string;
  /** Null when it didn't come. */
  image?: SkImage | null;
}

/** Ends with this photo. Whoever is back at an earlier one has lost those after it: they were refused. */
function withLast(photos: Photo[], address: string | undefined) {
  if (!address) return [];
  const place = photos.findIndex((photo) => photo.address === address);
  return place < 0 ? [...photos, { address }] : photos.slice(0, place + 1);
}

/** The member's photo: undefined while it's on its way, null without one. The last one stays until a new one has come. */
export function usePhoto(address: string | undefined) {
  const [photos, setPhotos] = useState<Photo[]>([]);
  const wanted = photos.at(-1);
  if (wanted?.address !== (address || undefined)) setPhotos(withLast(photos, address));

  const load = useEffectEvent(() => {
    if (!wanted || wanted.image) return;
    const show = (image: SkImage | null) =>
      setPhotos((now) => now.map((photo) => (photo.address === wanted.address ? { ...photo, image } : photo)));
    loadPhoto(wanted.address).then(show, () => show(null));
  });
  // What didn't come may do so now.
  const isOnline = useSyncExternalStore(
    (onChange) => onlineManager.subscribe(onChange),
    () => onlineManager.isOnline(),
  );
  const isInSight = useIsFocused();
  useEffect(() => load(), [address, isOnline, isInSight]);

  return photos.findLast(({ image }) => image)?.image ?? (wanted ? wanted.image : null);
}
