export { ModalContainer } from './frame/ModalContainer';
export { GiveawayScreen } from './GiveawayScreen';
export { GiveawayStack } from './GiveawayStack';
