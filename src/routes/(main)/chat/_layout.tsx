export { ChatStack as default } from '@/shell/layouts/stacks';
