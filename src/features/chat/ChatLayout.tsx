import { AreaStack } from '@/navigation';

export const ChatLayout = () => <AreaStack hasHeader background="secondary" options={{ title: 'Chat Screen' }} />;
