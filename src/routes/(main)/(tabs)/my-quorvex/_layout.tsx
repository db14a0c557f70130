export { AccountStack as default } from '@/shell/layouts/stacks';
