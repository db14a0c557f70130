import type { FeedItem } from '@/data';
import { hrefToPath, partnerHref } from '@/links';

import type { SectionHost } from '../../section';

/**
 * Opens the brand's page at a benefit, after the report. A card that is still loading does nothing, one without a brand
 * only reports.
 */
export function openBenefit(
  { benefit, partner }: FeedItem,
  onOpen: SectionHost<undefined>['onOpen'],
  report: (linkDestination: string) => void,
) {
  if (!benefit) return;
  const page = partnerHref(partner?.id ?? '', benefit.id);
  report(hrefToPath(page));
  if (partner) onOpen(page);
}
