export { ChatLayout } from './ChatLayout';
export { ChatScreen } from './ChatScreen';
