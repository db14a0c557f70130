import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { theme, useResponsiveScreenPadding } from '@/design-system';

import type { JourneyScreen } from '../document/journeyDocument';

const { breakpoints, colors, spacing } = theme;

/** The page of a step. Its blocks stand at the bottom; on a small screen, or in large letters, they scroll. */
export function Wrapper({ screenType, children }: PropsWithChildren<{ screenType: JourneyScreen['blockType'] }>) {
  const { top, bottom } = useSafeAreaInsets();
  const screenPadding = spacing[useResponsiveScreenPadding()];
  return (
    <LinearGradient colors={[colors.accent_primary, colors.success]} style={{ flex: 1 }}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          flexGrow: 1,
          justifyContent: 'flex-end',
          alignSelf: 'center',
          width: '100%',
          maxWidth: breakpoints.maxWidth,
          paddingHorizontal: screenPadding - spacing.s4, // the blocks bring that of a phone
          paddingTop: Math.max(top, spacing.s12),
          paddingBottom: bottom + (screenType === 'journeyQuestionScreen' ? spacing.s6 : spacing.s12),
        }}
      >
        {children}
      </ScrollView>
    </LinearGradient>
  );
}
