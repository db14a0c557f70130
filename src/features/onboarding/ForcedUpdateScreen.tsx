import { FullScreenLoader } from '@/design-system';

export const ForcedUpdateScreen = () => <FullScreenLoader />;
