import { AreaStack } from '@/navigation';

// Stacks of areas whose screens are still to come. Each moves into its feature together with them.

export const DebugStack = () => <AreaStack hasHeader background="secondary" options={{ title: 'Debug Screen' }} />;
