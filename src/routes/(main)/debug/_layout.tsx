export { DebugStack as default } from '@/features/debug';
