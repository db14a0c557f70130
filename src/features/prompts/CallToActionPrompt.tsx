import { Box, Button, type ButtonProps, Modal, Text } from '@/design-system';
import { useMemberScopedModalStore } from '@/member';

import { PromptCard } from './PromptCard';

interface Props {
  testID: string;
  title: string;
  body: string;
  button: Required<Pick<ButtonProps, 'variant' | 'testID' | 'onPress'>> & { label: string };
}

/** Asks for one thing, and can be closed. */
export function CallToActionPrompt({ testID, title, body, button: { label, ...button } }: Props) {
  const closeModal = useMemberScopedModalStore((state) => state.closeModal);
  return (
    <Modal isClosable onClose={closeModal}>
      <PromptCard testID={testID} title={title}>
        <Box minHeight={230} alignItems="center" justifyContent="center" padding="s6">
          <Text variant="body" fontSize={16} lineHeight={24} textAlign="center">
            {body}
          </Text>
        </Box>
        <Button
          minHeight={48}
          marginHorizontal="s6"
          marginBottom="s6"
          paddingHorizontal="s4"
          paddingVertical="s2"
          {...button}
        >
          <Text variant="body_semibold" color="white" textAlign="center">
            {label}
          </Text>
        </Button>
      </PromptCard>
    </Modal>
  );
}
