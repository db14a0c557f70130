import { AreaStack } from '@/navigation';

export const SavedLayout = () => <AreaStack background="secondary" />;
