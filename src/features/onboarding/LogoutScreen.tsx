import { FullScreenLoader } from '@/design-system';

export const LogoutScreen = () => <FullScreenLoader />;
