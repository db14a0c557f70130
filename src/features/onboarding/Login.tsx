import { FullScreenLoader } from '@/design-system';

export const Login = () => <FullScreenLoader />;
