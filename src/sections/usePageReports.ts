import { useEffect } from 'react';

import { type ItemsImpressionEvent, cameIntoView, followRowFlag, useScreenFlag } from '@/design-system';
import type { useAnalytics } from '@/reporting';

import type { Properties } from './reports';

/**
 * What the list that fills a screen needs, so that analytics hear of each row that the member sees, anew at each visit.
 * Rows for which `describe` gives nothing report their items by themselves, through `trackImpression`.
 */
export function usePageReports<Row>(
  { trackImpression, clearImpressions }: ReturnType<typeof useAnalytics>,
  describe: (row: Row, index: number | null) => Properties | undefined = () => undefined,
) {
  const isVisible = useScreenFlag();
  useEffect(
    () =>
      followRowFlag(isVisible, (isSeen) => {
        if (!isSeen) clearImpressions();
      }),
    [isVisible, clearImpressions],
  );

  const onItemsImpressionChanged = (event: ItemsImpressionEvent<Row>) =>
    cameIntoView(event).forEach(({ item, index }) => {
      const properties = describe(item, index);
      if (properties) void trackImpression('content impression', properties);
    });

  return { trackImpression, list: { isVisible, onItemsImpressionChanged } };
}
