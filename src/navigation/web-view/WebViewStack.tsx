import { Stack } from 'expo-router';

import { AreaStack } from '../areas/AreaStack';
import { useHeaderOfLink } from '../areas/useHeaderOfLink';

export const WebViewStack = () => (
  <AreaStack background="default">
    <Stack.Screen name="[route]" options={useHeaderOfLink()} />
  </AreaStack>
);
