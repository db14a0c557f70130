export { useAppState } from './useAppState';
export { useDeepCompareMemoize } from './useDeepCompareMemoize';
export { useInsets } from './useInsets';
export { useIsOverdue } from './useIsOverdue';
export { useNow } from './useNow';
