import type { PartnerRecord } from '@/data';

import { requestBanner } from '../requests/requestBanner';
import type { PartnerScreenItem } from './partnerScreenConfig';

/** What to report when a section came into view. Carousels report their cards themselves. */
export function sectionImpression(section: PartnerScreenItem, index: number | null, partner: PartnerRecord) {
  const message = { contentType: 'message', partnerId: partner.id, shoppable: 'non-shoppable', isSaveable: 'FALSE' };
  switch (section.type) {
    case 'benefit': {
      const { id, partnerId, title, type } = section.benefit;
      return {
        contentName: title,
        contentType: type,
        placement: 'partner benefit',
        position: index ?? undefined,
        benefitId: id,
        partnerId,
        shoppable: 'shoppable',
        isSaveable: 'TRUE',
      };
    }
    case 'no-offers-fallback-message':
      return { ...message, contentName: 'partner page no offers viewed', placement: 'partner' };
    case 'request-student-offers': {
      const { contentName, placement } = requestBanner(partner.customerLevel);
      return { ...message, eventCategory: 'partner', contentName, placement };
    }
    default:
      return undefined;
  }
}
