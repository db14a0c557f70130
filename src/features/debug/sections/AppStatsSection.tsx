import { useEffect, useState } from 'react';

import { StoreReview } from '@/features/store-review';
import { Logger, useAppStatsStore } from '@/logging';

import { CopyItem, DebugItem, DebugTitle } from '../pieces';

/** Why the store's review prompt came or didn't. */
export function AppStatsSection() {
  const stats = useAppStatsStore();
  const [canShowReview, setCanShowReview] = useState(false);

  useEffect(() => {
    StoreReview.isStoreReviewAvailable().then(setCanShowReview, (error: unknown) =>
      Logger.error('debug', 'The store did not say whether it shows reviews', error),
    );
  }, []);

  return (
    <>
      <DebugTitle>App Stats</DebugTitle>
      <CopyItem label="Unique Install ID" value={stats.installUniqueId} />
      <DebugItem label="Can Device Show Store Review" value={canShowReview} />
      <DebugItem label="Times user opened app" value={stats.timesUserOpenedApp} />
      <DebugItem label="Number of perks actioned" value={stats.numberOfPerksTriggered} />
      <DebugItem label="Last time perk actioned" value={stats.lastTimePerkTriggered} />
      <DebugItem label="Times store review shown" value={stats.timesStoreReviewShown} />
      <CopyItem label="Last time store review shown" value={stats.lastTimeStoreReviewShown} />
      <CopyItem label="Last time recorded error" value={stats.lastTimeRecordedError} />
    </>
  );
}
