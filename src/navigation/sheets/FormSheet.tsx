import { type PropsWithChildren, useId, useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';

import { Box, InFront, useThrottle } from '@/design-system';

import { goBackOrHome } from '../goBackOrHome';

/** A browser has no sheets: the route lies over the screen behind it, and draws its own at the bottom. */
export const formSheetPresentation = 'transparentModal';

interface Props {
  /** Share of the screen, as in the route's options. */
  height: number;
}

/** What a sheet shows. */
export function FormSheet({ height, children }: PropsWithChildren<Props>) {
  const id = useId();
  const sheet = useRef<View>(null);
  const pressBeside = useThrottle(goBackOrHome);
  return (
    <InFront content={sheet} onBack={goBackOrHome}>
      <Box flex={1} justifyContent="flex-end">
        <Pressable aria-hidden focusable={false} tabIndex={-1} style={StyleSheet.absoluteFill} onPress={pressBeside} />
        <Box
          ref={sheet}
          id={id}
          role="dialog"
          aria-labelledby={id}
          height={`${100 * height}%`}
          overflow="scroll"
          borderTopStartRadius={10}
          borderTopEndRadius={10}
          backgroundColor="background_default"
          style={{ boxShadow: '0 0 24px rgba(0, 0, 0, 0.25)' }}
        >
          {children}
        </Box>
      </Box>
    </InFront>
  );
}
