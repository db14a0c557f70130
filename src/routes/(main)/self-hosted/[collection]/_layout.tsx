export { SelfHostedStack as default } from '@/features/self-hosted';
