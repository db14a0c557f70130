import { useIsFocused } from 'expo-router';
import type { PropsWithChildren } from 'react';

import { Box, Modal, type ModalProps, type ThemeColorName } from '@/design-system';

import { ArchedHeader, type ArchedHeaderProps } from './ArchedHeader';

interface Props {
  header: ArchedHeaderProps;
  color?: ThemeColorName;
  /** Without it the member has to choose. */
  onClose?: () => void;
}

/** The card of all prompts about the end of student status. */
export function GradModal({ header, color = 'white', onClose, children }: PropsWithChildren<Props>) {
  const isFocused = useIsFocused(); // the phone's back button closes a web page that lies above, not this
  const closing: ModalProps = onClose ? { isClosable: isFocused, onClose } : {};
  return (
    <Modal {...closing}>
      <Box width="100%" borderRadius={16} overflow="hidden" backgroundColor={color}>
        <ArchedHeader {...header} />
        <Box padding="s4" gap="s4">
          {children}
        </Box>
      </Box>
    </Modal>
  );
}
