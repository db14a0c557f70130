export { CentredPage, type CentredPageProps } from './CentredPage';
export { FullScreenError } from './FullScreenError';
export { FullScreenLoader } from './FullScreenLoader';
export { UnreachableNotice } from './UnreachableNotice';
