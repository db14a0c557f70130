export { FullScreenError } from './FullScreenError';
export { FullScreenLoader } from './FullScreenLoader';
