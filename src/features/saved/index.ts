export { SavedLayout } from './SavedLayout';
export { SavedScreen } from './SavedScreen';
