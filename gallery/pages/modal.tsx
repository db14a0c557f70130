import { useState } from 'react';

import { Box, Button, Modal, Text, UnderOverlays } from '@/design-system';

const CARDS = {
  closable: { isClosable: true },
  'own button': { isClosable: true, hideCloseButton: true },
  'full screen': { isClosable: true, fullScreen: true },
  'not closable': {},
} as const;

export default function Modals() {
  const [open, setOpen] = useState<keyof typeof CARDS>();
  const close = () => setOpen(undefined);
  const card = (
    <Box width="100%" padding="s6" gap="s4" borderRadius={16} backgroundColor="white">
      <Text variant="headline" textAlign="center">
        Tell us who you are
      </Text>
      <Text variant="body" textAlign="center">
        Sign in to save this offer and find it again on all your phones.
      </Text>
      <Button variant="primary" onPress={close}>
        Sign in
      </Button>
    </Box>
  );
  return (
    <Box flex={1}>
      {open !== 'full screen' && (
        <UnderOverlays>
          <Box padding="s4" gap="s4">
            {(Object.keys(CARDS) as (keyof typeof CARDS)[]).map((name) => (
              <Button key={name} variant="secondary_filled" onPress={() => setOpen(name)}>
                {name}
              </Button>
            ))}
          </Box>
        </UnderOverlays>
      )}
      {open === 'not closable' && <Modal>{card}</Modal>}
      {open && open !== 'not closable' && (
        <Modal {...CARDS[open]} onClose={close}>
          {card}
        </Modal>
      )}
    </Box>
  );
}
