import { Box, Button, Text } from '@/design-system';
import { type TextKey, useTranslation } from '@/locales';

import type { SavedFilter } from './savedRows';

interface Props {
  filterState: SavedFilter;
  onChange: (filter: SavedFilter) => void;
  allCount?: number;
  offersCount?: number;
  brandsCount?: number;
}

export function FilterButtons({ filterState, onChange, allCount = 0, offersCount = 0, brandsCount = 0 }: Props) {
  const { t } = useTranslation();
  const filters: [filter: SavedFilter, label: TextKey, count: number][] = [
    ['All', 'NavigationTerms.All', allCount],
    ['Offers', 'MemberSavedTerms.Offers', offersCount],
    ['Brands', 'MemberSavedTerms.Brands', brandsCount],
  ];
  return (
    <Box flexDirection="row" flexWrap="wrap" marginTop="s4" marginBottom="s6" gap="s3">
      {filters.map(([filter, label, count]) => (
        <Button
          key={filter}
          accessibilityState={{ selected: filter === filterState }}
          throttleWait={0}
          onPress={() => onChange(filter)}
          flexShrink={1}
          alignItems="center"
          justifyContent="center"
          paddingVertical="s2"
          paddingHorizontal="s3"
          backgroundColor="blue_light_interactive"
          borderRadius={50}
          borderWidth={filter === filterState ? 2 : 0}
        >
          <Text variant="body_medium" numberOfLines={1} adjustsFontSizeToFit>
            {`${t(label)} (${count})`}
          </Text>
        </Button>
      ))}
    </Box>
  );
}
