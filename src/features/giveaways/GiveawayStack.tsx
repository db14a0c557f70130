import { AreaStack } from '@/navigation';

/** The screen beneath stays in sight. */
export const GiveawayStack = () => <AreaStack options={{ contentStyle: { backgroundColor: 'transparent' } }} />;
