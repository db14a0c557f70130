export { CollectionStack as default } from '@/shell/stacks';
