import type { GiveawayProps } from '@/data';

/** A giveaway that there is something to say of. */
export type ShownGiveaway = Exclude<GiveawayProps, { type: 'loading' | 'error' }>;
