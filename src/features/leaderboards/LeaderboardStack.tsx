import { Stack } from 'expo-router';

import { AreaStack, toldApartBy, useHeaderOfLink } from '@/navigation';

export const LeaderboardStack = () => (
  <AreaStack background="default">
    <Stack.Screen name="[id]" dangerouslySingular={toldApartBy('id')} options={useHeaderOfLink('backgroundColor')} />
  </AreaStack>
);
