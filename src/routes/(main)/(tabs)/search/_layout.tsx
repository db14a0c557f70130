export { SearchStack as default } from '@/shell/stacks';
