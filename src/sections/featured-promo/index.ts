import { z } from 'zod';

import { forms } from '@/data';
import { isPerkUrl } from '@/links';

import { type SectionKind, readBlock } from '../section';
import { FeaturedPromoSection, type FeaturedPromoSectionProps } from './FeaturedPromoSection';
import { HomeFeaturedPromo } from './HomeFeaturedPromo';

export { FeaturedPromoSection, type FeaturedPromoSectionProps };

export const featuredPromo: SectionKind<FeaturedPromoSectionProps, undefined, FeaturedPromoSectionProps> = {
  blocks: [
    readBlock(
      forms.blockWithoutId('featured-promo', {
        section: z.object({ title: z.string(), backgroundColour: forms.colour.nullable() }),
        featuredItem: z.object({ title: z.string(), text: z.string(), imageUrl: z.string(), targetUrl: z.string() }),
      }),
      ({ section, featuredItem }) => ({
        props: { sectionTitle: section.title, featuredItem },
        isTargetUrlPerkUrl: isPerkUrl(featuredItem.targetUrl),
        ...forms.withColour(section.backgroundColour),
      }),
    ),
  ],
  Section: HomeFeaturedPromo,
  reports({ props: { featuredItem }, isTargetUrlPerkUrl }) {
    const promo = {
      contentName: featuredItem.title,
      placement: 'featured-promo',
      contentType: isTargetUrlPerkUrl ? 'perk' : 'announcement',
      shoppable: isTargetUrlPerkUrl ? 'shoppable' : 'non-shoppable',
    };
    return { sectionSeen: promo, pressed: () => ({ ...promo, linkDestination: featuredItem.targetUrl }) };
  },
};
