export { CollectionStack as default } from '@/features/self-hosted';
