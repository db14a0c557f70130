import { Stack } from 'expo-router';

import { AreaStack, useHeaderOfLink } from '@/navigation';

export const CampaignStack = () => (
  <AreaStack background="default">
    <Stack.Screen name="[name]" options={useHeaderOfLink()} />
  </AreaStack>
);
