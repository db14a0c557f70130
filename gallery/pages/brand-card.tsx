import { BrandCard, Saveable } from '@/cards';
import { Box, ColumnComponent, GridContainer, HorizontalCarousel } from '@/design-system';

import { Page, Sample } from '../Page';
import { logo } from '../pictures';
import { SignedIn } from '../SignedIn';

const brands = ['Larkfield', 'Copperleaf Tea & Coffee', 'Veranstaltungskartenhandlung', undefined].map(
  (title, index) => ({ id: `brand-${index}`, title, imageUrl: title && logo(index) }),
);

export default function BrandCards() {
  return (
    <SignedIn>
      <Page>
        <Sample name="in a grid, the last one loading">
          <GridContainer>
            <Box flexDirection="row" flexWrap="wrap" rowGap="s3">
              {brands.map(({ id, ...brand }) => (
                <Box key={id} width="50%">
                  <ColumnComponent>
                    <Saveable type="brand" position="bottom-right" brand={{ id }} style={{ end: 8 }}>
                      <BrandCard {...brand} />
                    </Saveable>
                  </ColumnComponent>
                </Box>
              ))}
            </Box>
          </GridContainer>
        </Sample>
        <Sample name="in a carousel">
          <Box variant="fullBleed">
            <HorizontalCarousel
              data={brands}
              keyExtractor={({ id }) => id}
              renderItem={({ item: { id, ...brand } }) => (
                <Saveable type="brand" position="bottom-right" brand={{ id }} style={{ end: 8 }}>
                  <BrandCard {...brand} width={115} />
                </Saveable>
              )}
            />
          </Box>
        </Sample>
      </Page>
    </SignedIn>
  );
}
