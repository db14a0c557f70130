import { ModalManager } from '@/features/prompts';
import { Box, Button, UnderOverlays } from '@/design-system';
import { useMemberScopedModalStore } from '@/member';

const { openModal } = useMemberScopedModalStore.getState();

const PROMPTS = {
  'sign in to save': () => openModal('sign-in'),
  'sign in to play': () => openModal('sign-in', { signInVariant: 'games' }),
  verify: () => openModal('verify'),
  'verify again': () => openModal('reverify'),
  notifications: () => openModal('notification-opt-in'),
};

export default function Prompts() {
  return (
    <Box flex={1}>
      <UnderOverlays>
        <Box padding="s4" gap="s4">
          {Object.entries(PROMPTS).map(([name, open]) => (
            <Button key={name} testID={name} variant="secondary_filled" onPress={open}>
              {name}
            </Button>
          ))}
        </Box>
      </UnderOverlays>
      <ModalManager />
    </Box>
  );
}
