export { SearchLayout } from './SearchLayout';
export { SearchScreen } from './SearchScreen';
