export { PartnerLayout as default } from '@/features/partner';
