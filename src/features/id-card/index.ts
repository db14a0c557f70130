export { IdCard } from './IdCard';
export { IdCardModal } from './screens/IdCardModal';
export { IdCustomisationModalScreen } from './screens/IdCustomisationModalScreen';
export { useCardOfMember } from './useCardOfMember';
export type { IdCardProps } from './useIdCardProps';
