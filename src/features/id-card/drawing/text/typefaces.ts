import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Outfit_400Regular } from '@expo-google-fonts/outfit/400Regular';
import { Outfit_600SemiBold } from '@expo-google-fonts/outfit/600SemiBold';
import { Outfit_800ExtraBold } from '@expo-google-fonts/outfit/800ExtraBold';
import { type SkTypeface, type SkTypefaceFontProvider, Skia, loadData } from '@shopify/react-native-skia';

import { fallbackFont } from './fallbackFont';

/** The app's own letters, which the canvas has to be given once more. */
const FILES = {
  'Quorvex Book': Outfit_400Regular,
  'Quorvex Demi': Outfit_600SemiBold,
  'Quorvex Heavy': Outfit_800ExtraBold,
  'Inter Regular': Inter_400Regular,
  'Inter Medium': Inter_500Medium,
  'Inter SemiBold': Inter_600SemiBold,
};

export type FaceName = keyof typeof FILES;

/** Whatever the app's own letters lack. */
export const FALLBACK = 'fallback';

export const typefaces = new Map<string, SkTypeface>();
let provider: SkTypefaceFontProvider | undefined;

/** For paragraphs, which name their letters instead of holding them. */
export function getProvider() {
  if (!provider) throw new Error('The canvas has no letters yet');
  return provider;
}

/** Before the first drawing, so that nothing is drawn without its texts, or measured twice. */
export async function loadTypefaces() {
  const files: [string, number][] = Object.entries(FILES);
  if (fallbackFont) files.push([FALLBACK, fallbackFont]);
  const loaded = await Promise.all(
    files.map(async ([name, file]) => {
      const typeface = await loadData(file, (data) => Skia.Typeface.MakeFreeTypeFaceFromData(data));
      if (!typeface) throw new Error(`No letters in the file of ${name}`);
      return [name, typeface] as const;
    }),
  );
  const all = Skia.TypefaceFontProvider.Make();
  for (const [name, typeface] of loaded) {
    typefaces.set(name, typeface);
    all.registerFont(typeface, name);
  }
  provider = all;
}
