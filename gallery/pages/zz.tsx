import { Box, Card, ColumnComponent, GridContainer, ItemSeparatorComponent, List, SectionBackground, Text } from '@/design-system';
import { picture } from '../pictures';
const items = Array.from({ length: 7 }, (_, index) => ({ id: `item-${index}`, picture: picture(index) }));
export default function Z() {
  return (
    <List data={[1,2,3]} renderItem={({isVisible, item}) => (
      <SectionBackground backgroundColor={item === 2 ? 'background_secondary' : 'brand_spring_green'}>
        <GridContainer>
        <List data={items} isVisible={isVisible} numColumns={2} scrollEnabled={false} ItemSeparatorComponent={ItemSeparatorComponent}
          onItemsImpressionChanged={(e) => console.warn(item, e.changed.map((c) => c.index).join())}
          renderItem={(r) => <ColumnComponent><Card><Card.Media imageUrl={r.item.picture} /><Card.Content><Text>{r.item.id}</Text></Card.Content></Card></ColumnComponent>} />
        </GridContainer>
        <Box height={20} />
      </SectionBackground>
    )} />
  );
}
