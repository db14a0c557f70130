export { ListStack as default } from '@/features/category';
