export { LegalStack as default } from '@/features/account';
