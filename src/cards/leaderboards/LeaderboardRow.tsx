import type { StyleProp, ViewStyle } from 'react-native';

import { Box, Button, IMAGE_SIZES, Image, Text, useHasLargeLetters } from '@/design-system';
import { type Icon, Icons } from '@/design-system/icons';

import { useLines } from '../useLines';

const medals: Partial<Record<number, Icon>> = { 1: Icons.MedalGold, 2: Icons.MedalSilver, 3: Icons.MedalBronze };

const logoSize = { width: 40, height: 40 };

/** Of a focused row: the rows around it would hide it. */
const ringInside = { outlineOffset: -2 };

type LeaderboardRowProps = {
  rank: number;
  name: string;
  partnerLogoUrl?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function LeaderboardRow({ rank, name, partnerLogoUrl, onPress, style }: LeaderboardRowProps) {
  const lines = useLines();
  const hasLargeLetters = useHasLargeLetters();
  const Medal = medals[rank];
  return (
    <Button
      // A medal bears its rank only for the eye.
      accessibilityLabel={Medal && `${rank}, ${name}`}
      onPress={onPress}
      flexDirection="row"
      alignItems="center"
      gap="s4"
      minHeight={72}
      paddingHorizontal={hasLargeLetters ? 's3' : 's6'}
      paddingVertical="s2"
      backgroundColor={rank % 2 === 0 ? 'off_white' : 'white'}
      style={[ringInside, style]}
    >
      <Box width={25} alignItems="center" justifyContent="center">
        {Medal ? (
          <Medal />
        ) : (
          <Text variant="body_semibold" color="slate_grey">
            {rank}
          </Text>
        )}
      </Box>
      <Box backgroundColor="white" borderRadius={8} overflow="hidden">
        <Image
          source={partnerLogoUrl ? { uri: partnerLogoUrl, width: IMAGE_SIZES.small3x } : undefined}
          placeholder={{ preset: 'white' }}
          contentFit="contain"
          accessibilityIgnoresInvertColors
          style={logoSize}
        />
      </Box>
      <Box flex={1} paddingEnd={hasLargeLetters ? 's0' : 's4'}>
        <Text variant="body_semibold" color="slate_grey" numberOfLines={lines(2)}>
          {name}
        </Text>
      </Box>
    </Button>
  );
}
