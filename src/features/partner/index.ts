export { PartnerLayout } from './PartnerLayout';
export { PartnerScreen } from './PartnerScreen';
