export { ListStack as default } from '@/shell/layouts/stacks';
