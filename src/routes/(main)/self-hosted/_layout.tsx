export { CollectionStack as default } from '@/shell/layouts/stacks';
