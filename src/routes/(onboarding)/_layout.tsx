export { OnboardingStack as default } from '@/shell/stacks';
