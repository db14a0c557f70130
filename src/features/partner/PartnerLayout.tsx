import { Stack } from 'expo-router';

import { useGetScreenOptions } from '@/navigation';

export function PartnerLayout() {
  const { secondaryBackground } = useGetScreenOptions();
  return (
    <Stack screenOptions={{ headerShown: false, ...secondaryBackground }}>
      <Stack.Screen name="[id]/view" />
    </Stack>
  );
}
