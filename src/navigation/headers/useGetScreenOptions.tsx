import type { NativeStackNavigationOptions } from 'expo-router';

import { isColorLight, useTheme } from '@/design-system';

import { BackButton } from './BackButton';

type Options = NativeStackNavigationOptions;

/** What screens of a stack have in common; a layout lays several over each other. */
export function useGetScreenOptions() {
  const { colors, textVariants } = useTheme();
  const { color: titleColorName, ...titleText } = textVariants.header_title;
  const titleColor = colors[titleColorName];

  const visibleHeaderScreenOptions = {
    headerShown: true,
    headerShadowVisible: false,
    headerTitleAlign: 'center',
    title: '',
    headerBackButtonDisplayMode: 'minimal',
    headerLeft: () => <BackButton tintColor={titleColor} />,
    headerTitleStyle: { ...titleText, color: titleColor },
    headerTintColor: titleColor,
    headerStyle: { backgroundColor: colors.background_secondary },
  } satisfies Options;

  /** A header on any colour, with a title that can be read on it. */
  function generateVisibleHeaderScreenOptions({ backgroundColor }: { backgroundColor?: string }): Options {
    const color = backgroundColor ?? colors.background_secondary;
    const header = { ...visibleHeaderScreenOptions, headerStyle: { backgroundColor: color } };
    if (isColorLight(color)) return header;
    return {
      ...header,
      headerTitleStyle: { ...titleText, color: colors.white },
      headerLeft: () => <BackButton tintColor={colors.white} />,
      headerTintColor: colors.white,
    };
  }

  return {
    visibleHeaderScreenOptions,
    generateVisibleHeaderScreenOptions,
    defaultBackground: { contentStyle: { backgroundColor: colors.background_default } },
    secondaryBackground: { contentStyle: { backgroundColor: colors.background_secondary } },
    modalScreenOptions: {
      headerShown: false,
      presentation: 'transparentModal',
      animation: 'slide_from_bottom',
      contentStyle: { backgroundColor: colors.black_04 },
    },
    baseFormSheetScreenOptions: {
      headerShown: false,
      presentation: 'formSheet',
      gestureEnabled: true,
      sheetGrabberVisible: true,
      sheetCornerRadius: 10,
    },
  } satisfies Record<string, Options | typeof generateVisibleHeaderScreenOptions>;
}
