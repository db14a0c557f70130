import type { ReactElement } from 'react';

import { Box, Button, Card, Text, theme } from '@/design-system';

const CARD_HEIGHT = 128;

export type GiveawayCardHorizontalProps = {
  title?: string;
  imageUrl?: string;
  tag?: ReactElement;
  width?: number;
  onPress?: () => void;
  testID?: string;
};

export function GiveawayCardHorizontal({ title, imageUrl, tag, width, onPress, testID }: GiveawayCardHorizontalProps) {
  return (
    <Button testID={testID} onPress={onPress} accessibilityLabel={title ? undefined : 'Giveaway card'} borderRadius={8}>
      <Card
        orientation="horizontal"
        height={CARD_HEIGHT}
        width={width}
        style={{ borderWidth: 1, borderColor: theme.colors.mint_green_500 }}
      >
        <Card.Media imageUrl={imageUrl} />
        <Card.Content style={{ backgroundColor: theme.colors.mint_green_200 }}>
          <Box alignSelf="flex-start" maxWidth="100%">
            {tag}
          </Box>
          <Text variant="body_medium" numberOfLines={2}>
            {title}
          </Text>
        </Card.Content>
      </Card>
    </Button>
  );
}
