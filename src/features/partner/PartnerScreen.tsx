import { useLocalSearchParams } from 'expo-router';

import { useGetPartner } from '@/data';
import { Box, FullScreenLoader, Text } from '@/design-system';

export function PartnerScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { data: partner } = useGetPartner({ partnerId: id });
  if (!partner) return <FullScreenLoader />;
  return (
    <Box flex={1} alignItems="center" justifyContent="center">
      <Text variant="headline">{partner.displayName}</Text>
    </Box>
  );
}
