export { ListScreen } from './ListScreen';
export { PersonalisedListScreen } from './PersonalisedListScreen';
