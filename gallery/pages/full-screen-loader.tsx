export { FullScreenLoader as default } from '@/design-system';
