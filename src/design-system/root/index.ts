export { GestureProvider } from './GestureProvider';
export { msSinceLastTouch } from './lastTouch';
export { ReadingDirection, type ReadingDirectionProps } from './ReadingDirection';
export { useIsMirrored } from './useIsMirrored';
