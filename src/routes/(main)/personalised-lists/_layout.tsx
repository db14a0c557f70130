export { ListStack as default } from '@/features/lists';
