import type { QueryKey } from '@tanstack/react-query';

const isMarker = (element: unknown): element is { isAuthenticated: unknown } =>
  typeof element === 'object' && element !== null && 'isAuthenticated' in element;

/** Subject of the member to whom an answer belongs; undefined for what belongs to everybody. */
export function memberOfKey(queryKey: QueryKey) {
  const subject = queryKey.find(isMarker)?.isAuthenticated;
  return typeof subject === 'string' ? subject : undefined;
}
