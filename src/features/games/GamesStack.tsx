import { AreaStack } from '@/navigation';

export const GamesStack = () => <AreaStack hasHeader background="default" options={{ animation: 'none' }} />;
