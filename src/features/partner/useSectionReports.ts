import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';

import type { PartnerRecord } from '@/data';
import { type ItemsImpressionEvent, cameIntoView } from '@/design-system';

import type { PartnerScreenItem } from './sections/partnerScreenConfig';
import { sectionImpression } from './sections/sectionImpression';
import { usePartnerScreenAnalytics } from './usePartnerScreenAnalytics';

type SectionEvent = ItemsImpressionEvent<PartnerScreenItem>;

interface Page {
  /** The partner's identifier or name in links. */
  id: string;
  partner: PartnerRecord | null | undefined;
  isFocused: boolean;
}

/** Reports what is seen on a partner's page, anew at each visit. */
export function useSectionReports({ id, partner, isFocused }: Page) {
  const { trackImpression, clearImpressions } = usePartnerScreenAnalytics({
    partnerId: partner?.id ?? id,
    partnerName: partner?.displayName,
  });
  useFocusEffect(useCallback(() => clearImpressions, [clearImpressions]));

  const inView = useRef<SectionEvent['viewableItems']>([]);
  function report(entries: SectionEvent['changed']) {
    for (const { item, index } of entries) {
      const impression = partner && sectionImpression(item, index, partner);
      if (impression) void trackImpression('content impression', impression);
    }
  }
  // Who comes back sees the page anew, though nothing in it has moved.
  const reportReturn = useEffectEvent(() => report(inView.current));
  useEffect(() => {
    if (isFocused) reportReturn();
  }, [isFocused]);

  function reportSections(event: SectionEvent) {
    inView.current = event.viewableItems;
    report(cameIntoView(event));
  }
  return { trackImpression, reportSections };
}
