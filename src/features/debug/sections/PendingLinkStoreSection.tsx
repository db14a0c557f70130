import type { Href } from 'expo-router';

import { Text } from '@/design-system';
import { usePendingLinkStore } from '@/navigation';

import { DebugTitle, SecondaryButton } from '../pieces';

const GAME: Href = {
  pathname: '/games',
  params: { campaignName: 'playable-test-game', title: 'Playable Test Game' },
};

export function PendingLinkStoreSection() {
  const { setRoute, clearRoute } = usePendingLinkStore();
  return (
    <>
      <DebugTitle>Pending link store</DebugTitle>
      <Text variant="body_secondary">
        N.B. This section is used to mimic the AppsFlyer deep link flow. Essentially meaning a AppsFlyer deep link is
        received and while the deep link is being processed, the user can be redirected to a onboarding screen. This is
        used in NavigateWithReturnHref to navigate the user to the correct route once the navigation is complete.
      </Text>
      <SecondaryButton text="Set Pending Link Store to Games" onPress={() => setRoute(GAME)} />
      <SecondaryButton text="Clear Pending Link Store" onPress={clearRoute} />
    </>
  );
}
