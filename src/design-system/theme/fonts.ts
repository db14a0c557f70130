import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { Outfit_400Regular } from '@expo-google-fonts/outfit/400Regular';
import { Outfit_600SemiBold } from '@expo-google-fonts/outfit/600SemiBold';
import { Outfit_800ExtraBold } from '@expo-google-fonts/outfit/800ExtraBold';
import { loadAsync } from 'expo-font';
import { useSyncExternalStore } from 'react';

import { GO_ON_WITHOUT_MS } from '@/config';

import { fonts } from './textVariants';

let isReady = false;
const listeners = new Set<() => void>();

function finish() {
  isReady = true;
  listeners.forEach((listener) => listener());
}

// Starts with the first `ThemeProvider`, before anything is drawn.
loadAsync({
  [fonts.quorvex.regular]: Outfit_400Regular,
  [fonts.quorvex.medium]: Outfit_600SemiBold,
  [fonts.quorvex.bold]: Outfit_800ExtraBold,
  [fonts.inter.regular]: Inter_400Regular,
  [fonts.inter.medium]: Inter_500Medium,
  [fonts.inter.semiBold]: Inter_600SemiBold,
  [fonts.inter.bold]: Inter_700Bold,
}).then(finish, finish);
setTimeout(finish, GO_ON_WITHOUT_MS.fonts);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Text measured in another font would jump when its own arrives. */
export const useFontsReady = () => useSyncExternalStore(subscribe, () => isReady);
