export { FullScreenError as default } from '@/design-system';
