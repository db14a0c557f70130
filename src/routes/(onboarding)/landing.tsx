export { LandingScreen as default } from '@/features/onboarding';
