import { AreaStack } from '@/navigation';

export const WalletStack = () => <AreaStack options={{ animation: 'none' }} />;
