export { type SaveableBenefitProps, benefitToSaveableBenefitProps } from './benefitToSaveableBenefitProps';
export type { SaveButtonVariation } from './HeartStatic';
export { Saveable, type SaveableProps } from './Saveable';
export type { SaveablePosition } from './SaveableItem';
export { type SaveableContextValue, SaveableProvider, useSaveableContext } from './SaveableProvider';
export { type SaveButtonHandle } from './SaveButton';
