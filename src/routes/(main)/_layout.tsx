export { IndexRouteLayout as default } from '@/shell/launch/IndexRouteLayout';

export const unstable_settings = { anchor: '(tabs)' };
