import { record, standInState } from '@/platform/stand-in';

import type { StoreReviewFacility } from './types';

export const storeReview: StoreReviewFacility = {
  async isAvailable() {
    record('store review', 'isAvailable');
    const { device } = await standInState();
    if (device.review === 'fails') throw new Error('The store does not answer');
    return device.review;
  },
  show: async () => record('store review', 'show'),
};
