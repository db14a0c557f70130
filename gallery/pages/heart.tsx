import { type ComponentProps, useRef } from 'react';

import { Saveable, type SaveButtonHandle } from '@/cards';
import { Box, Button, List, Text } from '@/design-system';

import { Sample } from '../Page';
import { SignedIn } from '../SignedIn';

const offers = Array.from({ length: 500 }, (_, position) => `offer-${position}`);

const savedAtFirst = offers.filter((_, position) => position % 5 === 1);

function Heart({ id, ...props }: { id: string } & Omit<ComponentProps<typeof Saveable>, 'type' | 'benefit' | 'brand'>) {
  return (
    <Saveable type="benefit" benefit={{ id, type: 'offer', brandId: 'brand', name: id }} {...props}>
      <Box height={64} padding="s4" backgroundColor={props.variation === 'on-image' ? 'bubble_blue' : 'off_white'}>
        <Text>{id}</Text>
      </Box>
    </Saveable>
  );
}

/** Pressed hearts must stay still when they scroll back in, and never burst on another row. */
export default function Hearts() {
  const handle = useRef<SaveButtonHandle>(null);
  return (
    <SignedIn savedOffers={savedAtFirst}>
      <Box padding="s4" gap="s4">
        <Sample name="buttons with a text">
          <Saveable
            type="benefit"
            position="button"
            benefit={{ id: 'top', type: 'offer', brandId: 'brand', name: '' }}
          />
          <Saveable type="brand" position="button" brand={{ id: 'brand' }} />
        </Sample>
        <Sample name="pressed from elsewhere">
          <Heart id="top" ref={handle} />
          <Button variant="text" onPress={() => handle.current?.onPress()}>
            Press that heart
          </Button>
        </Sample>
      </Box>
      <Box flex={1}>
        <List
          data={offers}
          keyExtractor={(id) => id}
          renderItem={({ item, index }) => (
            <Box marginBottom="s2" marginHorizontal="s4">
              <Heart id={item} variation={index % 2 ? 'on-image' : 'default'} />
            </Box>
          )}
        />
      </Box>
    </SignedIn>
  );
}
