import { Card, ColumnComponent, ItemSeparatorComponent, List, Text, useResponsive, useScreenContainerStyles } from '@/design-system';

import { picture } from '../pictures';

const items = Array.from({ length: 500 }, (_, index) => ({ id: `item-${index}`, picture: picture(index) }));

export default function Grid() {
  const { contentContainer } = useScreenContainerStyles();
  const { isDesktop, isGtTablet } = useResponsive();
  const numColumns = isDesktop ? 4 : isGtTablet ? 3 : 2;
  return (
    <List
      key={numColumns}
      data={items}
      numColumns={numColumns}
      keyExtractor={({ id }) => id}
      contentContainerStyle={contentContainer}
      ItemSeparatorComponent={ItemSeparatorComponent}
      renderItem={({ item }) => (
        <ColumnComponent>
          <Card>
            <Card.Media imageUrl={item.picture} />
            <Card.Content>
              <Text variant="body_medium">{item.id}</Text>
            </Card.Content>
          </Card>
        </ColumnComponent>
      )}
    />
  );
}
