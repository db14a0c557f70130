import type { PropsWithChildren } from 'react';
import { StatusBar } from 'react-native';
import { FadeIn } from 'react-native-reanimated';

import { useTranslation } from '@/locales';

import { Button } from '../controls';
import { Icons } from '../icons';
import { AnimatedBox, theme } from '../theme';
import { KeyboardStart } from './KeyboardStart';
import { useBackPress } from './useBackPress';

type Closing =
  | { isClosable: boolean; onClose: () => void; hideCloseButton?: boolean }
  | { isClosable?: false; onClose?: undefined; hideCloseButton?: undefined };

export type ModalProps = PropsWithChildren<Closing & { fullScreen?: boolean }>;

const ignore = () => undefined;

/** A dark layer over its parent that centres its content. */
export function Modal({
  children,
  isClosable = false,
  hideCloseButton = false,
  fullScreen = false,
  onClose,
}: ModalProps) {
  const { t } = useTranslation();
  useBackPress(isClosable, onClose ?? ignore);

  return (
    <>
      <KeyboardStart />
      <AnimatedBox
        entering={FadeIn}
        width="100%"
        height="100%"
        alignItems="center"
        justifyContent="center"
        backgroundColor="black_80"
        zIndex={1}
        role="dialog"
        aria-modal
        {...(!fullScreen && { position: 'absolute', top: 0, start: 0, padding: 's8' })}
      >
        {isClosable && <StatusBar barStyle="light-content" animated />}
        <AnimatedBox entering={FadeIn} width="100%" alignItems="center">
          {isClosable && !hideCloseButton && (
            <Button
              position="absolute"
              top={theme.spacing.s4}
              end={theme.spacing.s4}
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
      </AnimatedBox>
    </>
  );
}
