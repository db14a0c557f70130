import { differenceInDays } from 'date-fns/differenceInDays';
import { isSameMonth } from 'date-fns/isSameMonth';
import { parseISO } from 'date-fns/parseISO';

import { Logger, useAppStatsStore } from '@/logging';
import { useAuthStore } from '@/member';
import { storeReview } from '@/platform/store-review';

const CATEGORY = 'STORE-REVIEW';

/** Whole days in local time, in either direction: the clock may have been changed since. NaN without a readable time. */
const daysFromNow = (time = '') => Math.abs(differenceInDays(new Date(), parseISO(time)));

function isDue() {
  const stats = useAppStatsStore.getState();
  const { timesUserOpenedApp, numberOfPerksTriggered, timesStoreReviewShown } = stats;
  if (timesUserOpenedApp >= 3 && numberOfPerksTriggered >= 2 && timesStoreReviewShown === 0) return true;
  return (
    daysFromNow(stats.lastTimeStoreReviewShown) >= 90 &&
    isSameMonth(parseISO(stats.lastTimePerkTriggered ?? ''), new Date()) &&
    !(daysFromNow(stats.lastTimeRecordedError) <= 7)
  );
}

async function showStoreReview() {
  try {
    const available = await storeReview.isAvailable();
    Logger.info(CATEGORY, 'Showing store review', { available });
    if (!available) return;
    await storeReview.show();
    useAppStatsStore.getState().incrementTimesStoreReviewShown();
  } catch (error) {
    Logger.error(CATEGORY, 'Error showing store review', error);
  }
}

export const StoreReview = {
  /** Fails when the phone does. */
  isStoreReviewAvailable: storeReview.isAvailable,
  /**
   * Asks members who use the app a lot, seldom and not after trouble. To be called when a member got something, before
   * that is counted: the rules speak of earlier times. Never fails.
   */
  async requestStoreReviewOnPerkAction() {
    try {
      if (!useAuthStore.getState().userIsVerified) Logger.info(CATEGORY, 'Store review user is not verified');
      else if (isDue()) await showStoreReview();
    } catch (error) {
      Logger.error(CATEGORY, 'Error requesting store review on perk action', error);
    }
  },
};
