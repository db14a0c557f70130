export { SavedLayout as default } from '@/features/saved';
