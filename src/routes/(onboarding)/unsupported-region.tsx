export { UnsupportedRegionScreen as default } from '@/features/onboarding';
