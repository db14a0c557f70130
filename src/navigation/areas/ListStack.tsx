import { Stack } from 'expo-router';

import { AreaStack } from './AreaStack';
import { toldApartBy } from './linkParams';

/** For categories and for lists, each on a screen of its own. */
export const ListStack = () => (
  <AreaStack hasHeader background="secondary">
    <Stack.Screen name="[id]" dangerouslySingular={toldApartBy('id')} />
  </AreaStack>
);
