export { AccountStack as default } from '@/features/account';

/**
 * Lies under a screen that an address opens here first, so that the tab leads back to it. A `router.push` from another
 * tab has to ask for it: `{ withAnchor: true }`.
 */
export const unstable_settings = { anchor: 'index' };
