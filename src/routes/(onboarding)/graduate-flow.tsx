export { GraduateFlowScreen as default } from '@/features/lifecycle';
