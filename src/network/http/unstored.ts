/**
 * Headers of a request whose answer is the member's own business. The phone's network layer writes every other answer to
 * its disk, unencrypted, and keeps it when the member signs out.
 */
export const UNSTORED = { 'Cache-Control': 'no-store' } as const;
