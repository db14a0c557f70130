import { Box, Button, Card, Text } from '@/design-system';

import { LoadingLines } from '../LoadingLines';
import { useLines } from '../useLines';

export type BrandCardProps = {
  /** The brand's name; absent while it's loading. */
  title?: string;
  imageUrl?: string;
  onPress?: () => void;
  testId?: string;
};

/** Fills the cell of its grid, beside the room that its heart takes. */
export function BrandCard({ title, imageUrl, onPress, testId }: BrandCardProps) {
  const lines = useLines();
  return (
    <Button
      testID={testId}
      accessibilityLabel={title}
      accessibilityHint="Brand card"
      onPress={onPress}
      flexGrow={1}
      borderRadius={8}
    >
      <Card width="100%" flexGrow={1}>
        <Box padding="s2">
          <Card.Media imageUrl={imageUrl} contentFit="contain" aspectRatio={1} borderRadius={4} overflow="hidden" />
        </Box>
        <Card.Content
          flex={undefined}
          flexGrow={1}
          justifyContent="center"
          minHeight={60}
          paddingTop="s2"
          paddingBottom="s2"
          style={{ paddingEnd: 36 }}
        >
          {title ? (
            <Text
              variant="body_medium"
              numberOfLines={lines(2)}
              ellipsizeMode="tail"
              hyphenateText
              android_hyphenationFrequency="full"
            >
              {title}
            </Text>
          ) : (
            <LoadingLines />
          )}
        </Card.Content>
      </Card>
    </Button>
  );
}
