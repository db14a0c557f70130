export { OnboardingJourneyScreen as default } from '@/features/onboarding';
