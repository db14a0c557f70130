import { promoCacheKey } from '@/data';
import { applyAlternatingBackgroundProps } from '@/design-system';

import type { HomeSection } from './homeSections';

const BASE_HOME_SCREEN_CONFIG: readonly HomeSection[] = [
  {
    type: 'promo',
    props: { placement: 'highlights', keywords: 'category-all', count: 6, uniqueCacheKey: promoCacheKey('home', 0) },
  },
  { type: 'quick-links', props: {} },
];

/** Sections get their backgrounds written into them, so every list has its own. */
export const baseSections = (): HomeSection[] => BASE_HOME_SCREEN_CONFIG.map((section) => ({ ...section }));

/** What the tab shows while nothing else is known. */
export const buildConfig = () => applyAlternatingBackgroundProps(baseSections());
