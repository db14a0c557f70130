import { type CategoryRecord, type FeedItem, prependFeedFilters } from '@/data';
import { type BenefitItem, identify, usePageReports } from '@/sections';

import { BenefitGrid } from './grid/BenefitGrid';
import { useBenefitFeed } from './grid/useBenefitFeed';

const FEED = 'latest-benefits';

interface Props {
  category: CategoryRecord;
  analytics: Parameters<typeof usePageReports>[0];
}

/** All offers of a category, the newest first. */
export function InfiniteList({ category: { name }, analytics }: Props) {
  const filters = prependFeedFilters(name);
  const feed = useBenefitFeed({
    feedName: FEED,
    feedParams: { filters, pageSize: 30 },
    limitNumberOfStoredPages: false,
  });
  const describe = (item: FeedItem) => ({
    feedType: FEED,
    placement: name,
    ...identify(item),
    shoppable: 'shoppable',
  });
  const { list } = usePageReports(
    analytics,
    ({ data }: BenefitItem, position) => data.benefit && { ...describe(data), isSaveable: 'TRUE', position },
  );
  return (
    <BenefitGrid
      {...feed}
      reporting={list}
      pressed={(item, linkDestination) => ({ ...describe(item), linkDestination })}
      trackingPlacement="list-screen"
      context={{ personalised: 'false', source: 'feed', feedName: FEED, feedFilters: filters }}
    />
  );
}
