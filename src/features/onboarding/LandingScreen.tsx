import { FullScreenLoader } from '@/design-system';

export const LandingScreen = () => <FullScreenLoader />;
