import { useEffect } from 'react';

import { type ItemsImpressionEvent, cameIntoView, followRowFlag, useScreenFlag } from '@/design-system';
import { useAnalytics } from '@/reporting';

import type { Properties } from './reports';

interface Page {
  /** Names the screen within which the same impression is reported once a visit. */
  dedupeKey: string;
  screenName: string | undefined;
}

/**
 * What the list that fills a screen needs, so that analytics hear of each row that the member sees, anew at each visit.
 * Rows for which `describe` gives nothing report their items by themselves, through `trackImpression`.
 */
export function usePageReports<Row>(
  page: Page,
  describe: (row: Row, index: number | null) => Properties | undefined = () => undefined,
) {
  const { trackImpression, clearImpressions } = useAnalytics(page);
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
