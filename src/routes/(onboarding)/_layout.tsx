export { OnboardingStack as default } from '@/shell/layouts/OnboardingStack';
