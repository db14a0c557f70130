export { SearchLayout as default } from '@/features/search';
