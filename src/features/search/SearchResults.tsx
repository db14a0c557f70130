import { Box, Button, IMAGE_SIZES, Image, List, Text, silent, theme, useInsets } from '@/design-system';
import { Icons } from '@/design-system/icons';

import type { BrandSearchResultGroup, BrandSearchResultItem } from './useThrottledSearch';

export type SearchRow = string | BrandSearchResultItem;

/** Each group's heading, then its results. */
export const toSearchRows = (groups: BrandSearchResultGroup[]): SearchRow[] =>
  groups.flatMap(({ displayName, items }) => (items?.length ? [...(displayName ? [displayName] : []), ...items] : []));

interface SearchResultProps {
  item: BrandSearchResultItem;
  onPress: (item: BrandSearchResultItem) => void;
}

const SearchResult = ({ item, onPress }: SearchResultProps) => (
  <Button testID="search-result" flexDirection="row" alignItems="center" gap="s4" onPress={() => onPress(item)}>
    <Image
      source={item.imageUrl ? { uri: item.imageUrl, width: IMAGE_SIZES.small3x } : undefined}
      contentFit="contain"
      {...silent}
      style={{ width: 48, height: 48, borderRadius: 8 }}
    />
    <Text variant="body_medium" flex={1}>
      {item.title}
    </Text>
    <Icons.ChevronRightIcon width={18} height={18} color={theme.colors.black} />
  </Button>
);

const RenderSearchResult = ({ row, onPress }: { row: SearchRow; onPress: SearchResultProps['onPress'] }) =>
  typeof row === 'string' ? (
    <Box marginBottom="s6" backgroundColor="background_secondary">
      <Box variant="constrainMaxWidth" paddingVertical="s2">
        <Text variant="body" fontSize={16} accessibilityRole="header">
          {row}
        </Text>
      </Box>
    </Box>
  ) : (
    <Box variant="constrainMaxWidth" marginBottom="s6">
      <SearchResult item={row} onPress={onPress} />
    </Box>
  );

interface SearchResultsProps {
  rows: SearchRow[];
  onPress: (item: BrandSearchResultItem) => void;
}

export function SearchResults({ rows, onPress }: SearchResultsProps) {
  const { bottom } = useInsets();
  return (
    <List
      data={rows}
      keyExtractor={(row, index) => `${typeof row === 'string' ? row : row.title}-${index}`}
      getItemType={(row) => (typeof row === 'string' ? 'sectionHeader' : 'row')}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: bottom + theme.spacing.s6 }}
      renderItem={({ item }) => <RenderSearchResult row={item} onPress={onPress} />}
    />
  );
}
