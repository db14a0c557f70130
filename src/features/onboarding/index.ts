export { ForcedUpdateScreen } from './ForcedUpdateScreen';
export { LandingScreen } from './LandingScreen';
export { Login } from './Login';
export { LogoutScreen } from './LogoutScreen';
export { SupportScreen } from './SupportScreen';
export { UnsupportedRegionScreen } from './UnsupportedRegionScreen';
