import { calculateHref } from '@/links';

import type { SectionHost } from '../section';
import { FeaturedPromoSection, type FeaturedPromoSectionProps } from './FeaturedPromoSection';

/** A featured promo that opens its link. */
export function HomeFeaturedPromo({
  sectionTitle,
  featuredItem,
  onPress,
  onOpen,
}: FeaturedPromoSectionProps & SectionHost<undefined, FeaturedPromoSectionProps>) {
  const item = { sectionTitle, featuredItem };

  function open() {
    const href = calculateHref(featuredItem.targetUrl);
    if (!href) return;
    onPress?.({ type: 'content', item });
    onOpen(href);
  }

  return <FeaturedPromoSection {...item} onPress={open} />;
}
