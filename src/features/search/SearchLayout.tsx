import { AreaStack } from '@/navigation';

export const SearchLayout = () => <AreaStack />;
