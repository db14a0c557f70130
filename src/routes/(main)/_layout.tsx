export { IndexRouteLayout as default } from '@/shell/launch/IndexRouteLayout';
