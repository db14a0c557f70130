export { OnboardingJourneyScreen } from './journey/OnboardingJourneyScreen';
export { LandingScreen } from './landing/LandingScreen';
export { OnboardingStack } from './OnboardingStack';
export { Login } from './sign-in/Login';
export { LogoutScreen } from './sign-in/LogoutScreen';
export { ForcedUpdateScreen } from './stops/ForcedUpdateScreen';
export { UnsupportedRegionScreen } from './stops/UnsupportedRegionScreen';
export { SupportScreen } from './SupportScreen';
