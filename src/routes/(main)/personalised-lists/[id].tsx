export { PersonalisedListScreen as default } from '@/features/lists';
