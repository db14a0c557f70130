import { type PropsWithChildren, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';
import { ScrollView } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';

import { Box, Button, InFront } from '@/design-system';

import { ControlBar } from './ControlBar';

const GAP = 85;
const SHORTEST_FLICK = 50;
const SLOWEST_FLICK = 500;

/** A sheet over the screen beneath, which a press beside it or a flick closes. */
export function ModalContainer({ onClose, children }: PropsWithChildren<{ onClose: () => void }>) {
  const [isAtTop, setIsAtTop] = useState(true);
  const sheet = useRef<View>(null);

  const flick = Gesture.Pan()
    .enabled(isAtTop)
    .activeOffsetY(10)
    .minVelocityY(SLOWEST_FLICK)
    .failOffsetX([-50, 50])
    .onEnd(({ translationY, velocityY }) => {
      if (translationY > SHORTEST_FLICK && velocityY > SLOWEST_FLICK) scheduleOnRN(onClose);
    });

  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIsAtTop(nativeEvent.contentOffset.y <= 0);

  return (
    <InFront content={sheet} onBack={onClose}>
      <Box flex={1}>
        {/* The button in the bar below does the same for whoever can't see the gap. */}
        <Button
          width="100%"
          height={GAP}
          accessible={false}
          focusable={false}
          importantForAccessibility="no-hide-descendants"
          aria-hidden
          onPress={onClose}
        />
        <GestureDetector gesture={flick}>
          <Box ref={sheet} flex={1}>
            <ControlBar onClose={onClose} showCloseButton />
            <ScrollView
              onScroll={followScroll}
              scrollEventThrottle={16}
              contentContainerStyle={{ flexGrow: 1, overflow: 'hidden' }}
            >
              {children}
            </ScrollView>
          </Box>
        </GestureDetector>
      </Box>
    </InFront>
  );
}
