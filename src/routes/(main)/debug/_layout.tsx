export { DebugStack as default } from '@/shell/stacks';
