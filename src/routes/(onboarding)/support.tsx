export { SupportScreen as default } from '@/features/onboarding';
