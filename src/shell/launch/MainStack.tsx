import { Stack } from 'expo-router';

import { UnderScreens } from '@/design-system';
import { useStatusSelectionHeight } from '@/features/lifecycle';
import { formSheetPresentation, useGetScreenOptions } from '@/navigation';

/** Opens at this height, with all behind it as bright as before. */
const sheetOf = (height: number) => ({
  sheetAllowedDetents: [height],
  sheetInitialDetentIndex: 0,
  sheetLargestUndimmedDetentIndex: 0,
});

/** The tabs, and what opens above them. Each area brings its own header. */
export function MainStack() {
  const { modalScreenOptions, baseFormSheetScreenOptions } = useGetScreenOptions();
  const statusSelectionHeight = useStatusSelectionHeight();
  return (
    <Stack
      initialRouteName="(tabs)"
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <UnderScreens>{children}</UnderScreens>}
    >
      <Stack.Screen name="apple-pay" options={{ animation: 'none' }} />
      <Stack.Screen name="giveaways" options={modalScreenOptions} />
      <Stack.Screen
        name="status-selection"
        options={{
          presentation: formSheetPresentation,
          animation: 'slide_from_bottom',
          gestureDirection: 'vertical',
          sheetAllowedDetents: [statusSelectionHeight],
          sheetCornerRadius: 10,
          sheetElevation: 24,
          sheetExpandsWhenScrolledToEdge: false,
        }}
      />
      <Stack.Screen name="content-info-modal" options={{ ...baseFormSheetScreenOptions, ...sheetOf(0.9) }} />
      <Stack.Screen name="id-card-modal" options={{ presentation: 'transparentModal', animation: 'fade' }} />
      <Stack.Screen
        name="id-customisation-modal"
        options={{ ...baseFormSheetScreenOptions, ...sheetOf(0.4), presentation: formSheetPresentation }}
      />
    </Stack>
  );
}
