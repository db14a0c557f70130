import { isAvailableAsync, requestReview } from 'expo-store-review';

import type { StoreReviewFacility } from './types';

export const storeReview: StoreReviewFacility = { isAvailable: isAvailableAsync, show: requestReview };
