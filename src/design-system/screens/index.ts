export { FullScreenError } from './FullScreenError';
export { FullScreenLoader } from './FullScreenLoader';
export { UnreachableNotice } from './UnreachableNotice';
