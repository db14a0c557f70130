import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { Stack } from 'expo-router';
import { useEffect, useState } from 'react';

import { Button, GestureProvider, ReadingDirection, ThemeProvider, UnderOverlays, theme } from '@/design-system';
import { splash } from '@/platform/splash';

const { colors, textVariants } = theme;

const screenOptions = {
  contentStyle: { backgroundColor: colors.background_default },
  headerTitleStyle: { ...textVariants.header_title, color: colors.secondary },
};

export default function GalleryLayout() {
  const [isMirrored, setIsMirrored] = useState(false);
  useEffect(() => splash.hide(), []);
  const headerRight = () => (
    <Button variant="text" testID="mirror" onPress={() => setIsMirrored(!isMirrored)}>
      {isMirrored ? 'From left to right' : 'From right to left'}
    </Button>
  );
  return (
    <GestureProvider>
      <ReadingDirection direction={isMirrored ? 'rtl' : 'ltr'}>
        <ThemeProvider>
          <BottomSheetModalProvider>
            <UnderOverlays>
              <Stack screenOptions={{ ...screenOptions, headerRight }} />
            </UnderOverlays>
          </BottomSheetModalProvider>
        </ThemeProvider>
      </ReadingDirection>
    </GestureProvider>
  );
}
