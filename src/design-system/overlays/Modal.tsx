import { type PropsWithChildren, useId, useRef } from 'react';
import { ScrollView, StatusBar, type View } from 'react-native';
import { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTranslation } from '@/locales';

import { Button } from '../controls';
import { Icons } from '../icons';
import { AnimatedBox, theme } from '../theme';
import { KeyboardStart } from './KeyboardStart';
import { useCovering } from './UnderOverlays';
import { useBackPress } from './useBackPress';

type Closing =
  | { isClosable: boolean; onClose: () => void; hideCloseButton?: boolean }
  | { isClosable?: false; onClose?: undefined; hideCloseButton?: undefined };

export type ModalProps = PropsWithChildren<Closing & { fullScreen?: boolean }>;

const { s4, s8 } = theme.spacing;

const ignore = () => undefined;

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
  const { t } = useTranslation();
  const contentId = useId();
  const layer = useRef<View>(null);
  useCovering(layer);
  useBackPress(isClosable, onClose ?? ignore);

  const content = (
    <AnimatedBox id={contentId} entering={FadeIn} width="100%" alignItems="center">
      {isClosable && !hideCloseButton && (
        <Button
          position="absolute"
          top={s4}
          end={s4}
          zIndex={2}
          hitSlop={14}
          accessibilityLabel={t('ActionTerms.Close')}
          onPress={onClose}
        >
          <Icons.CancelIcon color={theme.colors.black} width={20} height={20} />
        </Button>
      )}
      {children}
    </AnimatedBox>
  );
  return (
    <>
      <KeyboardStart />
      <AnimatedBox
        ref={layer}
        entering={FadeIn}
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
    </>
  );
}
