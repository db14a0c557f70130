export { SelfHostedScreen as default } from '@/features/self-hosted';
