import { useState } from 'react';

import { Box, Button, List, Text } from '@/design-system';

type Row = { id: string; height: number };

const rows: Row[] = Array.from({ length: 30 }, (_, index) => ({ id: `row-${index}`, height: 120 }));

const CHANGES: Record<string, (before: Row[]) => Row[]> = {
  'one comes first': (before) => [{ id: `new-${before.length}`, height: 200 }, ...before],
  'the second goes': (before) => before.toSpliced(1, 1),
  'the first grows': ([first, ...others]) => (first ? [{ ...first, height: first.height + 60 }, ...others] : []),
  'the first shrinks': ([first, ...others]) => (first ? [{ ...first, height: first.height - 60 }, ...others] : []),
};

/** What is in view must keep its place whatever happens above it. */
export default function MovingList() {
  const [data, setData] = useState(rows);
  const [seen, setSeen] = useState<string[]>([]);
  return (
    <Box flex={1}>
      <Box flexDirection="row" flexWrap="wrap">
        {Object.entries(CHANGES).map(([name, change]) => (
          <Button key={name} variant="text" testID={name} throttleWait={0} onPress={() => setData(change)}>
            {name}
          </Button>
        ))}
        <Button variant="text" testID="few" onPress={() => setData(rows.slice(0, 2))}>
          only two rows
        </Button>
      </Box>
      <Text variant="body_small" numberOfLines={2} padding="s2" testID="seen">
        {seen.join(' ')}
      </Text>
      <List
        data={data}
        keyExtractor={({ id }) => id}
        onItemsImpressionChanged={({ viewableItems }) => setSeen(viewableItems.map(({ item }) => item.id))}
        renderItem={({ item }) => (
          <Box height={item.height} padding="s2" borderBottomWidth={1} borderColor="silver_main" testID={item.id}>
            <Text>{item.id}</Text>
          </Box>
        )}
      />
    </Box>
  );
}
