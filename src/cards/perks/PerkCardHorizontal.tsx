import { Box, Button, Card, Tag, type TagProps, Text } from '@/design-system';

import { LoadingLines } from '../LoadingLines';

export const PERK_TILE_HORIZONTAL_HEIGHT = 114;

const asWideAsTexts = { flex: undefined, flexShrink: 1 };

export type PerkCardHorizontalProps = {
  imageUrl?: string;
  /** The brand's name. */
  title?: string;
  /** The benefit's name. */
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
  return (
    <Button testID={testID} onPress={onPress} borderRadius={8}>
      <Card orientation="horizontal" height={PERK_TILE_HORIZONTAL_HEIGHT} marginVertical="s0_5">
        <Card.Media imageUrl={imageUrl} />
        <Card.Content {...(!fullWidth && asWideAsTexts)} marginEnd="s4">
          {!title && !text && <LoadingLines />}
          {/* The heart lies beside the title. */}
          <Text variant="body_medium" color="secondary" numberOfLines={1} paddingEnd="s2">
            {title}
          </Text>
          <Text variant="body_medium" numberOfLines={2}>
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
