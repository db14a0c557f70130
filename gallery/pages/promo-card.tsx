import { useState } from 'react';

import { PromoCard, type PromoCardProps, type PromoPressEvent, Saveable } from '@/cards';
import { Box, Text } from '@/design-system';
import { Icons } from '@/design-system/icons';

import { Page, Sample } from '../Page';
import { logo, picture } from '../pictures';
import { SignedIn } from '../SignedIn';

const full: PromoCardProps = {
  imageUrl: picture(3),
  partnerLogoUrl: logo(3),
  partnerName: 'Larkfield',
  text: 'Half price on everything for the garden',
  tag: { text: '3 days', Icon: Icons.Timer, backgroundColor: 'brand_acid_green' },
};

const cards: Record<string, PromoCardProps> = {
  full,
  'long text': { ...full, text: `${full.text}, the balcony, the kitchen and for all who like to dig on Sundays` },
  'only a picture': { imageUrl: picture(1), partnerName: 'Larkfield' },
  'without a text': { ...full, text: undefined, tag: undefined },
  loading: {},
  'no picture': { ...full, imageUrl: undefined },
};

export default function PromoCards() {
  const [presses, setPresses] = useState<PromoPressEvent['type'][]>([]);
  const note = ({ type }: PromoPressEvent) => setPresses((before) => [...before, type]);
  return (
    <SignedIn>
      <Page>
        <Text testID="presses">Pressed: {presses.join(' ')}</Text>
        {Object.entries(cards).map(([name, card]) => (
          <Sample key={name} name={name}>
            <Box aspectRatio={1} width="100%" maxWidth={400}>
              <Saveable
                type="benefit"
                variation="on-image"
                benefit={{ id: name, type: 'offer', brandId: 'brand', name: '' }}
              >
                <PromoCard {...card} onPress={note} testID={`promo ${name}`} />
              </Saveable>
            </Box>
          </Sample>
        ))}
        <Sample name="with a size of its own">
          <PromoCard {...full} width={300} height={240} onPress={note} />
        </Sample>
      </Page>
    </SignedIn>
  );
}
