import { FullScreenLoader } from '@/design-system';

export const SupportScreen = () => <FullScreenLoader />;
