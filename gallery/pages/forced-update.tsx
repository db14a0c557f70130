export { ForcedUpdateScreen as default } from '@/features/onboarding';
