export {
  BottomSheetModalComponent,
  type BottomSheetHandleRef,
  type BottomSheetModalComponentProps,
} from './BottomSheetModalComponent';
export { Modal, type ModalProps } from './Modal';
export { UnderOverlays } from './UnderOverlays';
