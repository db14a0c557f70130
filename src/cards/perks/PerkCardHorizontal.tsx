import { Box, Button, Card, Tag, type TagProps, Text, useFontScale } from '@/design-system';

import { LoadingLines } from '../LoadingLines';
import { useLines } from '../useLines';

export const PERK_TILE_HORIZONTAL_HEIGHT = 114;

/** Of the lines of letters in it; the rest is padding. */
const TEXT_HEIGHT = 74;

export type PerkCardHorizontalProps = {
  imageUrl?: string;
  /** The brand's name. */
  title?: string;
  /** The benefit's name; absent while it's loading, as the brand's. */
  text?: string;
  tags?: TagProps[];
  /** Fills the row instead of being as wide as its texts. */
  fullWidth?: boolean;
  onPress?: () => void;
  testID?: string;
};

export function PerkCardHorizontal({
  imageUrl,
  title,
  text,
  tags = [],
  fullWidth,
  onPress,
  testID,
}: PerkCardHorizontalProps) {
  const fontScale = useFontScale();
  const lines = useLines();
  return (
    <Button testID={testID} accessibilityHint="Perk card" onPress={onPress} flexGrow={1} borderRadius={8}>
      <Card
        orientation="horizontal"
        flexGrow={1}
        minHeight={PERK_TILE_HORIZONTAL_HEIGHT + TEXT_HEIGHT * (fontScale - 1)}
        marginVertical="s0_5"
      >
        {/* Makes room for larger letters, and on small phones. */}
        <Card.Media imageUrl={imageUrl} width={PERK_TILE_HORIZONTAL_HEIGHT / fontScale} maxWidth="40%" />
        <Card.Content paddingStart="s3" {...(!fullWidth && { flex: undefined, flexShrink: 1 })}>
          {title === undefined && text === undefined && <LoadingLines />}
          {/* The heart lies beside the title. */}
          <Box paddingEnd="s8">
            <Text variant="body_medium" color="secondary" numberOfLines={lines(1)}>
              {title}
            </Text>
          </Box>
          <Text variant="body_medium" numberOfLines={lines(2)}>
            {text}
          </Text>
          {tags.length > 0 && (
            <Box flexDirection="row" flexWrap="wrap" gap="s1">
              {tags.map((tag, position) => (
                <Tag key={`${tag.text}-${position}`} {...tag} containerStyle={{ alignSelf: 'flex-start' }} />
              ))}
            </Box>
          )}
        </Card.Content>
      </Card>
    </Button>
  );
}
