export { AccountStack as default } from '@/shell/stacks';
