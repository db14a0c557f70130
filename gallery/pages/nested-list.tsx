import { useState } from 'react';

import { Box, Button, HorizontalCarousel, type ItemsImpressionEvent, List, Text } from '@/design-system';

const cardsOf = (section: number, kind: string) =>
  Array.from({ length: 8 }, (_, index) => ({ id: `${kind}${section}.${index}` }));

type Card = ReturnType<typeof cardsOf>[number];

const sections = Array.from({ length: 12 }, (_, index) => index);

/** Shows which cards count as seen, in a list of rows that each hold a list of their own. */
export default function NestedLists() {
  const [seen, setSeen] = useState<string[]>([]);
  const [cards, setCards] = useState(() => sections.map((section) => cardsOf(section, 'loading')));
  const see = ({ changed }: ItemsImpressionEvent<Card>) =>
    setSeen((before) => [...before, ...changed.filter(({ isViewable }) => isViewable).map(({ item }) => item.id)]);
  return (
    <Box flex={1}>
      <Button variant="text" onPress={() => setCards(sections.map((section) => cardsOf(section, 'card')))}>
        Loaded
      </Button>
      <Text variant="body_small" numberOfLines={3} padding="s2" testID="seen">
        {seen.join(' ')}
      </Text>
      <List
        data={sections}
        extraData={cards}
        renderItem={({ item: section, isVisible }) => (
          <Box paddingVertical="s4">
            <HorizontalCarousel
              data={cards[section]}
              isVisible={isVisible}
              keyExtractor={({ id }) => id}
              onItemsImpressionChanged={see}
              renderItem={({ item }) => (
                <Box width={150} height={150} borderRadius={8} padding="s2" backgroundColor="off_white">
                  <Text>{item.id}</Text>
                </Box>
              )}
            />
          </Box>
        )}
      />
    </Box>
  );
}
