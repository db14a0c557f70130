export { ListStack as default } from '@/shell/stacks';
