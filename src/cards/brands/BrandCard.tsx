import { Box, Button, type ButtonProps, Card, Text, theme, useFontScale, useHasLargeLetters } from '@/design-system';

import { LoadingLines } from '../LoadingLines';
import { useLines } from '../useLines';

const { s2, s9 } = theme.spacing;

export type BrandCardProps = Pick<ButtonProps, 'throttleWait'> & {
  /** The brand's name; absent while it's loading. */
  title?: string;
  imageUrl?: string;
  /** At the usual size of letters. Fills its place unless given. */
  width?: number;
  onPress?: () => void;
  testId?: string;
};

/** A brand in a grid or carousel. It leaves room for a heart: beside the name, or below it in large letters. */
export function BrandCard({ title, imageUrl, width, throttleWait, onPress, testId }: BrandCardProps) {
  const lines = useLines();
  const fontScale = useFontScale();
  const hasLargeLetters = useHasLargeLetters();
  return (
    <Button
      testID={testId}
      accessibilityLabel={title}
      accessibilityHint="Brand card"
      throttleWait={throttleWait}
      onPress={onPress}
      flexGrow={1}
      borderRadius={8}
    >
      <Card width={width ? width * fontScale : '100%'} flexGrow={1}>
        <Box padding="s2">
          <Card.Media imageUrl={imageUrl} contentFit="contain" aspectRatio={1} borderRadius={4} overflow="hidden" />
        </Box>
        <Card.Content
          flex={undefined}
          flexGrow={1}
          justifyContent="center"
          minHeight={60}
          paddingTop="s2"
          style={hasLargeLetters ? { paddingBottom: s9 } : { paddingBottom: s2, paddingEnd: s9 }}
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
