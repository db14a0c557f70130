import { FullScreenLoader } from '@/design-system';

export const UnsupportedRegionScreen = () => <FullScreenLoader />;
