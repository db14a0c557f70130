import type { EnrichedGiveaway } from './giveaways';

/** These codes are the giveaways' own; those of benefit access bear the same names and hold other values. */
export const SUCCESS_CODES = {
  LOADING: '00',
  NOT_ENTERED: '01',
  ENTERED: '02',
  SUCCESSFUL: '03',
  UNSUCCESSFUL: '04',
} as const;

export const ERROR_CODES = { AUTH_ERROR: '0', MISSING_DATA: '1' } as const;

export type GiveawayAccessAction =
  | { code: (typeof SUCCESS_CODES)[keyof typeof SUCCESS_CODES] }
  | { code: typeof ERROR_CODES.AUTH_ERROR; data: { isAuthenticated: boolean; isVerified: boolean } }
  | { code: typeof ERROR_CODES.MISSING_DATA; data: { giveaway: boolean; giveawayStatus: boolean } };

interface Loadable<Data> {
  data: Data | null | undefined;
  isLoading: boolean;
}

interface GiveawayFacts {
  giveaway: Loadable<EnrichedGiveaway>;
  /** "Successful", "Unsuccessful", or any other text while the draw is undecided. */
  giveawayStatus: Loadable<string>;
  user: { id: string | null | undefined; isVerified: boolean };
  /** Giveaways that the member entered on this device. */
  entries: string[];
}

/** Then it stays so; any other text means that it may still be drawn. */
export const isDrawDecided = (giveawayStatus: string | null | undefined) =>
  giveawayStatus === 'Successful' || giveawayStatus === 'Unsuccessful';

/** What the member can do with a giveaway. The draw's result outranks its end date, and that the member's entry. */
export function calculateGiveawayAction({
  giveaway,
  giveawayStatus,
  user,
  entries,
}: GiveawayFacts): GiveawayAccessAction {
  if (giveaway.isLoading || giveawayStatus.isLoading) return { code: SUCCESS_CODES.LOADING };
  if (!user.id || !user.isVerified) {
    const data = { isAuthenticated: Boolean(user.id), isVerified: user.isVerified };
    return { code: ERROR_CODES.AUTH_ERROR, data };
  }
  if (!giveaway.data || !giveawayStatus.data) {
    const data = { giveaway: Boolean(giveaway.data), giveawayStatus: Boolean(giveawayStatus.data) };
    return { code: ERROR_CODES.MISSING_DATA, data };
  }
  const { id, endDate } = giveaway.data.giveaway;
  if (giveawayStatus.data === 'Successful') return { code: SUCCESS_CODES.SUCCESSFUL };
  // An end date that can't be read never counts as past.
  if (giveawayStatus.data === 'Unsuccessful' || Date.parse(endDate ?? '') < Date.now()) {
    return { code: SUCCESS_CODES.UNSUCCESSFUL };
  }
  return { code: entries.includes(id) ? SUCCESS_CODES.ENTERED : SUCCESS_CODES.NOT_ENTERED };
}
