import { type NativeStackNavigationOptions, Stack } from 'expo-router';
import type { ReactNode } from 'react';

import { useGetScreenOptions } from '../headers/useGetScreenOptions';

interface Props {
  /** A header with a back button; screens set its title. */
  hasHeader?: boolean;
  background?: 'default' | 'secondary';
  options?: NativeStackNavigationOptions;
  /** Only screens with options of their own need to be named. */
  children?: ReactNode;
}

/** The screens of one area of the app, each on top of the one that led to it. */
export function AreaStack({ hasHeader = false, background, options, children }: Props) {
  const { visibleHeaderScreenOptions, defaultBackground, secondaryBackground } = useGetScreenOptions();
  return (
    <Stack
      screenOptions={{
        ...(hasHeader ? visibleHeaderScreenOptions : { headerShown: false }),
        ...(background === 'default' && defaultBackground),
        ...(background === 'secondary' && secondaryBackground),
        ...options,
      }}
    >
      {children}
    </Stack>
  );
}
