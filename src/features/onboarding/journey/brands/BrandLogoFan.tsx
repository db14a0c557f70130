import type { StyleProp, ViewStyle } from 'react-native';

import { stageOfPage, useGetPartner } from '@/data';
import { Box, IMAGE_SIZES, Image } from '@/design-system';

interface Props {
  partnerId: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A brand's logo on a small white card, which is there before it. Nothing for a brand that doesn't exist. */
export function BrandLogoFan({ partnerId, size = 58, style }: Props) {
  const brand = useGetPartner({ partnerId });
  const { data: partner } = brand;
  if (!partner && stageOfPage(brand) !== 'loading') return null;
  return (
    <Box
      width={size}
      height={size}
      padding="s2"
      borderRadius={12}
      backgroundColor="white"
      style={[{ boxShadow: '0px 1.81px 7.24px 0px rgba(0, 45, 80, 0.1)' }, style]}
    >
      <Image
        source={partner?.logo ? { uri: partner.logo, width: IMAGE_SIZES.small3x } : undefined}
        recyclingKey={`brand-logo-fan-${partnerId}`}
        contentFit="contain"
        style={{ flex: 1, borderRadius: size / 2 }}
      />
    </Box>
  );
}
