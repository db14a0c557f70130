export { SearchStack as default } from '@/shell/layouts/stacks';
