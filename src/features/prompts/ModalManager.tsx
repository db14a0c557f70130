export const ModalManager = () => null;
