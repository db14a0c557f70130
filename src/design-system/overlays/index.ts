export {
  BottomSheetModalComponent,
  type BottomSheetHandleRef,
  type BottomSheetModalComponentProps,
} from './BottomSheetModalComponent';
export { InFront } from './InFront';
export { Modal, type ModalProps } from './Modal';
export { UnderOverlays, UnderScreens } from './UnderOverlays';
