import { type PropsWithChildren, use, useId, useRef, useState } from 'react';
import { ScrollView, StatusBar, type View } from 'react-native';
import { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppInSight } from '../lists/useScreenFlag';
import { AnimatedBox, theme } from '../theme';
import { CloseButton } from './CloseButton';
import { InFront } from './InFront';

type Closing =
  | { isClosable: boolean; onClose: () => void; hideCloseButton?: boolean }
  | { isClosable?: false; onClose?: undefined; hideCloseButton?: undefined };

export type ModalProps = PropsWithChildren<Closing & { fullScreen?: boolean }>;

const { s4, s8 } = theme.spacing;

const WIDEST_CARD = 500;

/** Content that is too high for the screen can be scrolled. */
function Room({ children }: PropsWithChildren) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      style={{ width: '100%' }}
      contentContainerStyle={{
        flexGrow: 1,
        justifyContent: 'center',
        paddingTop: top + s8,
        paddingBottom: bottom + s8,
        paddingHorizontal: s8,
      }}
    >
      {children}
    </ScrollView>
  );
}

/** A dark layer over its parent that centres its content. What lies below belongs into `UnderOverlays`. */
export function Modal({
  children,
  isClosable = false,
  hideCloseButton = false,
  fullScreen = false,
  onClose,
}: ModalProps) {
  const contentId = useId();
  const layer = useRef<View>(null);
  const isAppInSight = use(AppInSight);
  // Under the splash screen nobody would see it begin.
  const [entering] = useState(() => (isAppInSight ? FadeIn : undefined));

  const content = (
    <AnimatedBox
      id={contentId}
      entering={entering}
      alignSelf="center"
      width="100%"
      maxWidth={fullScreen ? undefined : WIDEST_CARD}
      alignItems="center"
    >
      {isClosable && !hideCloseButton && <CloseButton top={s4} onPress={onClose} />}
      {children}
    </AnimatedBox>
  );
  return (
    <InFront content={layer} onBack={isClosable ? onClose : undefined}>
      <AnimatedBox
        ref={layer}
        entering={entering}
        width="100%"
        height="100%"
        alignItems="center"
        justifyContent="center"
        backgroundColor="black_80"
        zIndex={1}
        role="dialog"
        aria-modal
        aria-labelledby={contentId}
        {...(!fullScreen && { position: 'absolute', top: 0, start: 0 })}
      >
        {isClosable && <StatusBar barStyle="light-content" animated />}
        {fullScreen ? content : <Room>{content}</Room>}
      </AnimatedBox>
    </InFront>
  );
}
