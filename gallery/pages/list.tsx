import { useState } from 'react';

import { Box, List, Text } from '@/design-system';

const items = Array.from({ length: 500 }, (_, index) => ({ id: `row-${index}`, height: 40 + ((index * 37) % 90) }));

export default function Lists() {
  const [seen, setSeen] = useState<string[]>([]);
  return (
    <Box flex={1}>
      <Text variant="body_small" numberOfLines={2} padding="s2" testID="seen">
        {seen.join(' ')}
      </Text>
      <List
        data={items}
        keyExtractor={({ id }) => id}
        onItemsImpressionChanged={({ changed }) =>
          setSeen((before) => [...new Set([...before, ...changed.map(({ item }) => item.id)])])
        }
        renderItem={({ item }) => (
          <Box height={item.height} marginHorizontal="s4" marginBottom="s2" padding="s2" backgroundColor="off_white">
            <Text>{item.id}</Text>
          </Box>
        )}
      />
    </Box>
  );
}
