export { DebugStack as default } from '@/shell/layouts/stacks';
