import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { Stack } from 'expo-router';
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { ThemeProvider, UnderOverlays, theme } from '@/design-system';
import { splash } from '@/platform/splash';

const { colors, textVariants } = theme;

const screenOptions = {
  contentStyle: { backgroundColor: colors.background_default },
  headerTitleStyle: { ...textVariants.header_title, color: colors.secondary },
};

export default function GalleryLayout() {
  useEffect(() => splash.hide(), []);
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <ThemeProvider>
        <BottomSheetModalProvider>
          <UnderOverlays>
            <Stack screenOptions={screenOptions} />
          </UnderOverlays>
        </BottomSheetModalProvider>
      </ThemeProvider>
    </GestureHandlerRootView>
  );
}
