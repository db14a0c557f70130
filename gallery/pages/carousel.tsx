import { useState } from 'react';

import { Box, HorizontalCarousel, Image, type ItemsImpressionEvent, Text, TimedCarousel } from '@/design-system';

import { Page, Sample } from '../Page';
import { picture } from '../pictures';

type Card = { id: string; picture: string };

const cards: Card[] = Array.from({ length: 9 }, (_, index) => ({ id: `card-${index}`, picture: picture(index) }));

function CardView({ card, height }: { card: Card; height: number | '100%' }) {
  return (
    <Box height={height} borderRadius={12} overflow="hidden" backgroundColor="white">
      <Image source={{ uri: card.picture }} accessibilityLabel={card.id} style={{ flex: 1 }} />
      <Text variant="body_medium" padding="s2">
        {card.id}
      </Text>
    </Box>
  );
}

export default function Carousels() {
  const [seen, setSeen] = useState<string[]>([]);
  const [shown, setShown] = useState<number[]>([]);
  const see = ({ changed }: ItemsImpressionEvent<Card>) =>
    setSeen((before) => [
      ...before,
      ...changed.map(({ item, index, isViewable }) => `${isViewable ? '+' : '-'}${index}${item.id.slice(4)}`),
    ]);
  return (
    <Page>
      <Sample name="TimedCarousel">
        <Box variant="fullBleed">
          <TimedCarousel
            data={cards.slice(0, 5)}
            autoplay
            renderCard={({ item }) => <CardView card={item} height="100%" />}
            onProgressChange={(index) => setShown((before) => [...before, index])}
          />
        </Box>
        <Text testID="shown">{shown.join(' ')}</Text>
      </Sample>
      <Sample name="HorizontalCarousel">
        <Box variant="fullBleed">
          <HorizontalCarousel
            data={cards}
            keyExtractor={({ id }) => id}
            onItemsImpressionChanged={see}
            renderItem={({ item }) => (
              <Box width={175}>
                <CardView card={item} height={160} />
              </Box>
            )}
          />
        </Box>
        <Text testID="seen">{seen.join(' ')}</Text>
      </Sample>
      <Sample name="HorizontalCarousel, two rows">
        <Box variant="fullBleed">
          <HorizontalCarousel
            data={cards}
            numRows={{ count: 2, width: 260 }}
            keyExtractor={({ id }) => id}
            renderItem={({ item }) => <CardView card={item} height={114} />}
          />
        </Box>
      </Sample>
      <Sample name="HorizontalCarousel, empty">
        <HorizontalCarousel data={[]} ListEmptyComponent={<Text>Nothing here yet</Text>} />
      </Sample>
    </Page>
  );
}
