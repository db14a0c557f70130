import { z } from 'zod';

import { forms } from '@/data';

import { advertFields } from '../parts/adverts/advertFields';
import { advertOf, clickUrls, impressionUrls } from '../parts/adverts/reports';
import type { SlotItem } from '../parts/adverts/useAdvertSlots';
import { type SectionKind, readBlock } from '../section';
import { PlacementSection, type PlacementSectionProps } from './PlacementSection';

function describe(item: SlotItem) {
  const { name, benefitId, type, partnerId } = item.content ?? {};
  const advert = advertOf(item);
  return {
    placement: 'discover-offers',
    contentName: name ?? '',
    benefitId: benefitId ?? '',
    contentType: type ?? 'content highlight',
    partnerId: partnerId ?? '',
    shoppable: 'shoppable',
    ...advert,
    adId: advert.adId ?? '',
  };
}

export const placements: SectionKind<PlacementSectionProps, SlotItem> = {
  blocks: [
    readBlock(
      forms.block('app-placement-section', { ...advertFields, title: z.string() }),
      ({ placement, keywords, count, title }, { page, number }) => ({
        props: { placement, keywords, count, title, uniqueCacheKey: `${page}-placement-section-${number}` },
      }),
    ),
  ],
  Section: PlacementSection,
  reports: () => ({
    seen: (item) => (item.id ? { ...describe(item), ...impressionUrls(item), isSaveable: 'FALSE' } : undefined),
    pressed: (press) =>
      press.type === 'content'
        ? { ...describe(press.item), ...clickUrls(press.item), linkDestination: press.item.content?.link ?? '' }
        : undefined,
  }),
};
