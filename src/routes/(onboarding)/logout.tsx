export { LogoutScreen as default } from '@/features/onboarding';
