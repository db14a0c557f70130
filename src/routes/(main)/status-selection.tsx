export { StatusSelectionScreen as default } from '@/features/lifecycle';
