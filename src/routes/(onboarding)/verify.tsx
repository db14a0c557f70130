export { Verify as default } from '@/features/verification';
