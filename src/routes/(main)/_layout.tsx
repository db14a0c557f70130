export { IndexRouteLayout as default } from '@/shell/launch/IndexRouteLayout';

/** Beneath a page that was opened by its address lie the tabs, not another page. */
export const unstable_settings = { anchor: '(tabs)' };
