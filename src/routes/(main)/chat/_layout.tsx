export { ChatStack as default } from '@/shell/stacks';
