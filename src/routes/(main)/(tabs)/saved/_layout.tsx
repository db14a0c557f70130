export { SavedStack as default } from '@/shell/layouts/stacks';
