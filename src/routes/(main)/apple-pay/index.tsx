export { ApplePayScreen as default } from '@/features/wallet';
