import type { ReactElement } from 'react';

import { Box, Button, Card, Text, theme, useFontScale } from '@/design-system';

import { useLines } from '../useLines';

const CARD_HEIGHT = 128;

/** Of the lines of letters in it; the rest is padding. */
const TEXT_HEIGHT = 54;

export type GiveawayCardHorizontalProps = {
  title?: string;
  imageUrl?: string;
  tag?: ReactElement;
  width?: number;
  onPress?: () => void;
  testID?: string;
};

export function GiveawayCardHorizontal({ title, imageUrl, tag, width, onPress, testID }: GiveawayCardHorizontalProps) {
  const fontScale = useFontScale();
  const lines = useLines();
  return (
    <Button
      testID={testID}
      onPress={onPress}
      accessibilityLabel={title ? undefined : 'Giveaway card'}
      accessibilityHint="Giveaway card"
      flexGrow={1}
      borderRadius={8}
    >
      <Card
        orientation="horizontal"
        flexGrow={1}
        minHeight={CARD_HEIGHT + TEXT_HEIGHT * (fontScale - 1)}
        width={width}
        style={{ borderWidth: 1, borderColor: theme.colors.mint_green_500 }}
      >
        <Card.Media imageUrl={imageUrl} width={CARD_HEIGHT / fontScale} maxWidth="40%" />
        <Card.Content style={{ backgroundColor: theme.colors.mint_green_200 }}>
          <Box alignSelf="flex-start" maxWidth="100%">
            {tag}
          </Box>
          <Text variant="body_medium" numberOfLines={lines(2)}>
            {title}
          </Text>
        </Card.Content>
      </Card>
    </Button>
  );
}
