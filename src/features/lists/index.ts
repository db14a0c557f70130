export { ListStack } from '@/features/category';
export { ListScreen } from './ListScreen';
export { PersonalisedListScreen } from './PersonalisedListScreen';
