export { PartnerScreen as default } from '@/features/partner';
