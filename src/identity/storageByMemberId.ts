import { persistedStorageByMemberId } from '@/storage';

import { useAuth0Store } from './useAuth0Store';

/** The app's one storage for what belongs to a member. */
export const storageByMemberId = persistedStorageByMemberId(() => useAuth0Store.getState().quorvex_id);
