import { PerkCard, type PerkCardProps, PerkCardHorizontal, Saveable } from '@/cards';
import { Box, type TagProps, Text } from '@/design-system';
import { Icons } from '@/design-system/icons';

import { Page, Sample } from '../Page';
import { logo, picture } from '../pictures';
import { SignedIn } from '../SignedIn';

const ending: TagProps = { text: '3 days', Icon: Icons.Timer, backgroundColor: 'brand_acid_green' };
const exclusive: TagProps = { text: 'Exclusive', Icon: Icons.TopBrands, backgroundColor: 'brand_spring_green' };

const full: PerkCardProps = {
  imageUrl: picture(1),
  partnerLogoUrl: logo(1),
  title: 'Larkfield',
  text: '20% off everything for the sea',
};
const long = {
  title: 'The Extraordinary Larkfield & Sons Company',
  text: 'Up to 35% off all new arrivals, the winter sale, gift cards and everything else until the end of the year',
};

const tiles: Record<string, PerkCardProps> = {
  full,
  'with a tag': { ...full, tag: ending },
  'long texts': { ...full, ...long, tag: exclusive },
  'no picture': { ...full, imageUrl: undefined },
  'no pictures at all': { ...full, imageUrl: undefined, partnerLogoUrl: undefined },
  advert: { ...full, discloseAdvert: true },
  loading: {},
  compact: { ...full, title: undefined, variant: 'compact' },
  'compact, loading': { variant: 'compact' },
};

export default function PerkCards() {
  return (
    <SignedIn>
      <Page>
        <Box flexDirection="row" flexWrap="wrap" gap="s4">
          {Object.entries(tiles).map(([name, card]) => (
            <Sample key={name} name={name}>
              <PerkCard {...card} />
            </Sample>
          ))}
        </Box>
        <Sample name="in a grid, with a heart">
          <Box flexDirection="row" gap="s3">
            {[full, { ...full, ...long, tag: exclusive }].map((card, position) => (
              <Box key={card.title} flex={1}>
                <Saveable
                  type="benefit"
                  position="bottom-right"
                  benefit={{ id: `tile-${position}`, type: 'offer', brandId: 'brand', name: '' }}
                >
                  <PerkCard {...card} width="100%" />
                </Saveable>
              </Box>
            ))}
          </Box>
        </Sample>
        <Sample name="horizontal">
          <PerkCardHorizontal imageUrl={picture(2)} title={full.title} text="20% off everything" fullWidth />
          <Saveable type="benefit" benefit={{ id: 'row', type: 'offer', brandId: 'brand', name: '' }}>
            <PerkCardHorizontal imageUrl={picture(3)} {...long} tags={[ending, exclusive]} fullWidth />
          </Saveable>
          <PerkCardHorizontal fullWidth />
          <Text variant="body_small">As wide as its texts:</Text>
          <PerkCardHorizontal imageUrl={picture(4)} title={full.title} text="20% off" tags={[ending]} />
        </Sample>
      </Page>
    </SignedIn>
  );
}
