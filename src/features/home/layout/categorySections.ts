import type { CategoryMap } from '@/data';
import { applyAlternatingBackgroundProps } from '@/design-system';
import { heroPlaceOf, topLevelCategories } from '@/sections';

import { baseSections } from './baseSections';
import type { HomeSection } from './homeSections';

const FEED = 'partners-best-benefit-by-cat';

/** The layout for regions without a home document: a hub for each category. Null when there is none. */
export function selectAndTransformFallbackCategories(categories: CategoryMap) {
  const hubs = topLevelCategories(categories).map(({ displayName, name }): HomeSection => ({
    type: 'hub',
    props: {
      personalised: false,
      title: displayName,
      feedName: FEED,
      data: { filter: name },
      heroIndex: heroPlaceOf(FEED, name),
    },
  }));
  if (hubs.length === 0) return null;
  return applyAlternatingBackgroundProps([...baseSections(), ...hubs]);
}
