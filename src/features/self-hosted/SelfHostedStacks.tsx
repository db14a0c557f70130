import { Stack } from 'expo-router';

import { AreaStack, toldApartBy } from '@/navigation';

export const CollectionStack = () => (
  <AreaStack>
    <Stack.Screen name="[collection]" dangerouslySingular={toldApartBy('collection')} />
  </AreaStack>
);

/** The pages of one collection. */
export const SelfHostedStack = () => (
  <AreaStack hasHeader background="secondary">
    <Stack.Screen name="[slug]" dangerouslySingular={toldApartBy('collection', 'slug')} />
  </AreaStack>
);
