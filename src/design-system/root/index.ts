export { GestureProvider } from './GestureProvider';
export { ReadingDirection, type ReadingDirectionProps } from './ReadingDirection';
export { useIsMirrored } from './useIsMirrored';
