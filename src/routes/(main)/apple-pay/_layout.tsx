export { WalletStack as default } from '@/shell/stacks';
