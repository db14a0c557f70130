import { useGetCategory } from '@/data';
import { Box, HorizontalCarousel, cameIntoView, theme } from '@/design-system';
import type { JourneyAnswer } from '@/member';

import { SaveableLogo } from '../brands/SaveableLogo';
import { reportSeenBrands } from '../brands/reportSeenBrands';
import { type Brand, useBrands } from '../brands/useBrands';
import { SeeAllButton } from './SeeAllButton';

const MOST = 10;
/** So few are all in view. */
const FEW = 3;
const TILE_SIZE = 76;

const SEE_ALL: Brand = { id: 'see-all' };

const { s3, s4 } = theme.spacing;

interface ItemProps {
  item: Brand;
  categoryName: string | undefined;
}

const RenderSliderItem = ({ item, categoryName }: ItemProps) => (
  <SaveableLogo
    brand={item}
    size={TILE_SIZE}
    logoSize={65}
    heart={{ top: -11, end: -1 }}
    trackingPlacement={categoryName}
  />
);

interface Props {
  answer: JourneyAnswer;
  partnerIds: string[];
  onSeeAll: () => void;
}

/** The first brands of a category, side by side. */
export function CategoryAnswerSlider({ answer, partnerIds, onSeeAll }: Props) {
  const { title, categoryId } = answer;
  const { data: category } = useGetCategory({ identifier: categoryId });
  const { brands } = useBrands(partnerIds.slice(0, MOST));
  return (
    <Box height={92}>
      <HorizontalCarousel
        data={brands.length > FEW ? [...brands, SEE_ALL] : brands}
        keyExtractor={({ id }) => id}
        onItemsImpressionChanged={(event) =>
          reportSeenBrands(title, { ...event, changed: cameIntoView(event).filter(({ item }) => item !== SEE_ALL) })
        }
        // The hearts reach over the tiles.
        contentContainerStyle={{ paddingTop: s4, paddingHorizontal: s3 }}
        renderItem={({ item }) =>
          item === SEE_ALL ? (
            <Box height={TILE_SIZE} justifyContent="center">
              <SeeAllButton variant="list-button" placement={`${title}-modal`} onPress={onSeeAll} />
            </Box>
          ) : (
            <RenderSliderItem key={item.id} item={item} categoryName={category?.name.toLowerCase()} />
          )
        }
      />
    </Box>
  );
}
