import { forms, promoCacheKey } from '@/data';

import { advertFields } from '../parts/adverts/advertFields';
import { advertOf, clickUrls, impressionUrls } from '../parts/adverts/reports';
import type { AdvertSectionProps, SlotItem } from '../parts/adverts/useAdvertSlots';
import { type SectionKind, readBlock } from '../section';
import { PromoSection } from './PromoSection';

export { PromoSection };

export const promo: SectionKind<AdvertSectionProps, SlotItem> = {
  blocks: [
    readBlock(forms.block('app-promo-carousel-block', advertFields), ({ placement, keywords, count }, place) => ({
      props: { placement, keywords, count, uniqueCacheKey: promoCacheKey(place.page, place.number) },
    })),
  ],
  Section: PromoSection,
  isEdgeToEdge: true,
  reports({ props: { keywords } }) {
    const describe = (item: SlotItem) => ({
      placement: 'highlight',
      contentType: item.content?.type ?? 'content highlight',
      postId: item.id,
      partnerId: item.content?.partnerId,
      feedType: keywords,
      shoppable: 'shoppable',
      ...advertOf(item),
    });
    return {
      seen: (item) => (item.id ? { ...describe(item), ...impressionUrls(item), isSaveable: 'TRUE' } : undefined),
      pressed: (press) =>
        press.type === 'content'
          ? { ...describe(press.item), ...clickUrls(press.item), linkDestination: press.item.content?.link }
          : undefined,
    };
  },
};
