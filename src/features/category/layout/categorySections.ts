import { type CategoryRecord, promoCacheKey } from '@/data';
import { type AnySectionKind, type SectionOfKinds, promo } from '@/sections';

import { subCategoryHub } from '../sections/HubSection';
import { subCategoryLinks } from '../sections/SubCategoryLinksSection';

/** Every kind of section that a category can have. */
const CATEGORY_SECTIONS = { promo, 'sub-category-links': subCategoryLinks, hub: subCategoryHub };

export type CategorySection = SectionOfKinds<typeof CATEGORY_SECTIONS>;

export const kindOf = ({ type }: Pick<CategorySection, 'type'>): AnySectionKind => CATEGORY_SECTIONS[type];

/** The best offer of each brand. */
export const HUB_FEED = 'partners-best-benefit-by-cat';

/** In turn, beginning with an arc over the end of the colour before. */
function bandAt(place: number) {
  const backgroundColor = place % 2 === 0 ? 'background_secondary' : 'background_default';
  return { backgroundColor, leadingArcBackgroundColor: place > 0 ? backgroundColor : undefined };
}

/** Adverts, links to the subcategories, and a hub for each. */
export const buildConfig = (category: CategoryRecord, subcategories: CategoryRecord[]): CategorySection[] => [
  {
    type: 'promo',
    props: {
      placement: 'highlights',
      count: 10,
      keywords: `category-${category.name}`,
      uniqueCacheKey: promoCacheKey('category', 0),
    },
    backgroundProps: bandAt(0),
  },
  {
    type: 'sub-category-links',
    props: {
      subCategories: subcategories.map(({ id, displayName }) => ({
        id,
        displayName,
        destination: `/categories/${id}` as const,
      })),
    },
    backgroundProps: bandAt(1),
  },
  ...subcategories.map(({ name, displayName }, index): CategorySection => ({
    type: 'hub',
    props: {
      title: displayName,
      feedName: HUB_FEED,
      data: { filter: name },
      variant: index % 2 === 0 ? 'portrait' : 'horizontal',
    },
    // The first hub shares the colour of the links.
    backgroundProps: index === 0 ? { backgroundColor: bandAt(1).backgroundColor } : bandAt(index + 1),
  })),
];
