export { PartnerLayout } from './PartnerLayout';
export { PartnerScreen } from './PartnerScreen';
export { ImageWithBottomArc } from './header/ImageWithBottomArc';
