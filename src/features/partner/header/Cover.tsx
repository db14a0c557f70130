import { useRef } from 'react';
import { useWindowDimensions } from 'react-native';

import { Saveable } from '@/cards';
import type { PartnerRecord } from '@/data';
import { Box, IMAGE_SIZES, Image, ImageWithBottomArc, Text, type ThemeColorName } from '@/design-system';

interface Props {
  partner: PartnerRecord | null | undefined;
  isLoading: boolean;
  /** Room for the status bar. */
  top: number;
  trailingArcBackgroundColor?: ThemeColorName;
  /** Tells how far below the top of the cover the partner's name stands. */
  onNameMoved: (top: number) => void;
}

export function Cover({ partner, isLoading, top, trailingArcBackgroundColor, onNameMoved }: Props) {
  const { height } = useWindowDimensions();
  const tops = useRef({ group: 0, name: 0 });
  const move = (part: keyof typeof tops.current, y: number) => {
    tops.current[part] = y;
    onNameMoved(tops.current.group + tops.current.name);
  };
  return (
    <Box>
      <Box height={top} />
      <Saveable
        type="brand"
        variation="on-image"
        position="top-right"
        brand={partner}
        trackingPlacement="partner-header"
      >
        <ImageWithBottomArc
          imageSource={partner?.header ? { uri: partner.header } : undefined}
          arc={{ fill: trailingArcBackgroundColor }}
          maxHeight={height / 2}
        />
      </Saveable>
      <Box
        position="absolute"
        bottom={20}
        width="100%"
        alignItems="center"
        gap="s2"
        paddingHorizontal="s4"
        pointerEvents="none"
        onLayout={({ nativeEvent }) => move('group', nativeEvent.layout.y)}
      >
        {(partner || isLoading) && (
          <Box width={74} height={74} borderRadius={16} overflow="hidden" backgroundColor="white">
            <Image
              source={partner?.logo ? { uri: partner.logo, width: IMAGE_SIZES.small3x } : undefined}
              placeholder={{ preset: 'white' }}
              contentFit="contain"
              style={{ width: '100%', height: '100%' }}
            />
          </Box>
        )}
        <Text
          testID="partner-title"
          variant="headline"
          color="white"
          textAlign="center"
          accessibilityRole="header"
          onLayout={({ nativeEvent }) => move('name', nativeEvent.layout.y)}
        >
          {partner?.displayName}
        </Text>
      </Box>
    </Box>
  );
}
