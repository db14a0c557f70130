import { Stack } from 'expo-router';

import { AreaStack } from '@/navigation';

import { pageOfRoute } from './loading/useResolveDeepLinkSearchParams';

export const PartnerLayout = () => (
  <AreaStack background="secondary">
    <Stack.Screen name="[id]/view" dangerouslySingular={pageOfRoute} />
  </AreaStack>
);
