import { createKeyValueStore } from '@/platform/key-value';

/** A browser has no protected storage: the page is for development, with invented members. */
export const protectedStore = createKeyValueStore('protected');
