import { forms } from '@/data';
import { hrefToTrackingString } from '@/links';

import { type SectionKind, readBlock } from '../section';
import { type QuickLinkPill, QuickLinksSection, type QuickLinksSectionProps } from './QuickLinksSection';

export type { QuickLinkPill };
export { topLevelCategories } from './topLevelCategories';

const where = { contentType: 'quick-links-category', placement: 'popular-discount-hub', shoppable: 'non-shoppable' };

export const quickLinks: SectionKind<QuickLinksSectionProps, undefined, QuickLinkPill> = {
  blocks: [readBlock(forms.block('app-category-quick-links', {}), () => ({ props: {} }))],
  Section: QuickLinksSection,
  isEdgeToEdge: true,
  reports: () => ({
    sectionSeen: { ...where, contentName: '' },
    pressed: (press) =>
      press.type === 'content'
        ? {
            ...where,
            contentName: press.item.displayName,
            linkDestination: hrefToTrackingString(press.item.destination),
          }
        : undefined,
  }),
};
