export { WalletStack as default } from '@/features/wallet';
