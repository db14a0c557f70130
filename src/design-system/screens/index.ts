export { CentredPage, type CentredPageProps } from './CentredPage';
export { FullScreenError } from './FullScreenError';
export { FullScreenLoader } from './FullScreenLoader';
export { Notice, type NoticeProps } from './Notice';
export { UnreachableNotice } from './UnreachableNotice';
