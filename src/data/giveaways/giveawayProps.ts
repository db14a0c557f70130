import type { PartnerRecord } from '../brands/partners';
import { ERROR_CODES, SUCCESS_CODES } from './giveawayAccess';
import type { EnrichedGiveaway, GiveawayDetails } from './giveaways';
import type { GiveawayAccessResult } from './useGiveawayAccess';

const extractCommonGiveawayProps = (giveaway: GiveawayDetails, partner: PartnerRecord) => ({
  id: giveaway.id,
  competitionName: giveaway.headline,
  partnerId: partner.id,
  partnerDisplayName: partner.displayName,
  partnerLogoUrl: partner.logo,
  termsAndConditions: giveaway.termsAndConditions,
  prizeDescription: giveaway.prizeDescription,
  numberOfWinners: giveaway.numberOfWinners,
  numberOfEntries: giveaway.numberOfEntries,
  startDate: giveaway.startDate,
  endDate: giveaway.endDate,
  additionalContentType: giveaway.additionalContentType,
});

type CommonGiveawayProps = ReturnType<typeof extractCommonGiveawayProps>;

/** States of a giveaway for a verified member. */
type OpenType = 'not-entered' | 'entered' | 'successful' | 'unsuccessful';

interface Texts extends CommonGiveawayProps {
  title: GiveawayDetails['headline'];
  content: GiveawayDetails['content'];
}

/** What a screen shows of a giveaway, by its state for this member. */
export type GiveawayProps =
  | { type: 'loading' }
  | { type: 'error'; code: typeof ERROR_CODES.MISSING_DATA }
  | ({ type: 'unauthenticated'; code: typeof ERROR_CODES.AUTH_ERROR } & Texts)
  | ({ type: OpenType } & Texts);

type TrackableGiveawayProps = Extract<GiveawayProps, { type: OpenType }>;

const MISSING: GiveawayProps = { type: 'error', code: ERROR_CODES.MISSING_DATA };

const textsOf = (giveaway: GiveawayDetails) => ({
  'not-entered': [giveaway.headline, giveaway.content],
  entered: [giveaway.checkBackHeader, giveaway.checkBackContent],
  successful: [giveaway.successfulHeader, giveaway.successfulContent],
  unsuccessful: [giveaway.unsuccessfulHeader, giveaway.unsuccessfulContent],
});

function mapSuccessfulGiveawayAccessResultToGiveawayProps(
  type: OpenType,
  found: EnrichedGiveaway | null | undefined,
): GiveawayProps {
  if (!found?.partner) return MISSING;
  const [title, content] = textsOf(found.giveaway)[type];
  return { type, title, content, ...extractCommonGiveawayProps(found.giveaway, found.partner) };
}

/** Visitors, too, see what there is to win. */
function mapAuthErrorToGiveawayProps(found: EnrichedGiveaway | null | undefined): GiveawayProps {
  const open = mapSuccessfulGiveawayAccessResultToGiveawayProps('not-entered', found);
  return open.type === 'not-entered' ? { ...open, type: 'unauthenticated', code: ERROR_CODES.AUTH_ERROR } : open;
}

export function mapGiveawayAccessResultToGiveawayProps({ giveaway, action }: GiveawayAccessResult): GiveawayProps {
  switch (action.code) {
    case SUCCESS_CODES.LOADING:
      return { type: 'loading' };
    case SUCCESS_CODES.NOT_ENTERED:
      return mapSuccessfulGiveawayAccessResultToGiveawayProps('not-entered', giveaway);
    case SUCCESS_CODES.ENTERED:
      return mapSuccessfulGiveawayAccessResultToGiveawayProps('entered', giveaway);
    case SUCCESS_CODES.SUCCESSFUL:
      return mapSuccessfulGiveawayAccessResultToGiveawayProps('successful', giveaway);
    case SUCCESS_CODES.UNSUCCESSFUL:
      return mapSuccessfulGiveawayAccessResultToGiveawayProps('unsuccessful', giveaway);
    case ERROR_CODES.AUTH_ERROR:
      return mapAuthErrorToGiveawayProps(giveaway);
    case ERROR_CODES.MISSING_DATA:
      return MISSING;
  }
}

/** Only these states are reported to analytics. */
export const isTrackableGiveaway = (props: GiveawayProps): props is TrackableGiveawayProps =>
  !['error', 'loading', 'unauthenticated'].includes(props.type);
