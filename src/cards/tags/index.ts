export { useExpiresOnText } from './useExpiresOnText';
export { useTag } from './useTag';
