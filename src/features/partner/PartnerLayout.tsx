import { Stack } from 'expo-router';

import { AreaStack } from '@/navigation';

export const PartnerLayout = () => (
  <AreaStack background="secondary">
    <Stack.Screen name="[id]/view" />
  </AreaStack>
);
