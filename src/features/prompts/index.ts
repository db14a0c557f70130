export { ModalManager } from './ModalManager';
