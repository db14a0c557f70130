export { MyQuorvexScreen as default } from '@/features/account';
