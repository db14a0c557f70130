export { WalletStack as default } from '@/shell/layouts/stacks';
