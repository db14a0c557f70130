export { SavedStack as default } from '@/shell/stacks';
