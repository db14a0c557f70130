export { ListScreen as default } from '@/features/lists';
