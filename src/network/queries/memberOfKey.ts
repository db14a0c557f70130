import type { QueryKey } from '@tanstack/react-query';

/** Marks the key of what belongs to one member: it goes when they sign out. */
export const ofMember = (subject: string | null | undefined) => ({ isAuthenticated: subject ?? undefined });

const isMarker = (element: unknown): element is { isAuthenticated: unknown } =>
  typeof element === 'object' && element !== null && 'isAuthenticated' in element;

/** Subject of the member to whom an answer belongs; undefined for what belongs to everybody. */
export function memberOfKey(queryKey: QueryKey) {
  const subject = queryKey.find(isMarker)?.isAuthenticated;
  return typeof subject === 'string' ? subject : undefined;
}
