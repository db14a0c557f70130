import { getPartner } from '@/data';
import { type ItemsImpressionEvent, cameIntoView } from '@/design-system';
import { quietly, track } from '@/reporting';

import type { Brand } from './useBrands';

/** `answerTitle` names the answer whose brands they are. */
export const reportSeenBrands = (answerTitle: string, event: ItemsImpressionEvent<Brand>) =>
  void quietly('onboarding-journey', async () => {
    for (const { item } of cameIntoView(event)) {
      const partner = item.partner ?? (await getPartner({ partnerId: item.id }));
      void track('content impression', {
        contentType: 'partner-logo',
        contentName: partner?.displayName ?? '',
        partnerId: partner?.id ?? '',
        placement: answerTitle.toLowerCase(),
        isSaveable: 'TRUE',
      });
    }
  });
