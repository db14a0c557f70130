/*
 * Turns the outcome of an access calculation into what a benefit card shows: loading, something to
 * use, an error with ways on, or expiry. mapAccessResultToAction picks by the action's code and
 * hands perk and offer answers to a mapper each for success and failure. These rely on the sorting
 * done in benefitAccess, for instance that a coded perk without a code never arrives as a success.
 * Texts leave here as keys with params, not as finished sentences.
 */
import type { AnyTextKey, TextKey, TextValues } from '@/locales';

import type { OfferAccessResponse, PerkAccessResponse } from './accessAnswers';
import {
  OFFER_CODE_ISSUE_RESULT_CODES,
  OFFER_TYPE_CODES,
  PERK_CODE_DISPLAY_TYPE_CODES,
  PERK_RESTRICTION_CODES,
  PERK_TYPE_CODES,
} from './accessCodes';
import {
  type BenefitAccessAction,
  type BenefitAccessResult,
  ERROR_CODES,
  SUCCESS_CODES,
  isCodedPerk,
} from './benefitAccess';

export interface AccessText {
  /** Name of one of our texts, or what a service sends. */
  key: string;
  /**
   * Set only for the app's own texts; what a service sends is passed on without any.
   */
  params?: TextValues;
}

/**
 * Either text may be missing, and for a member who must sign in or verify both are, so a reader
 * has to cope with an empty object.
 */
export interface AccessTexts {
  actionAdditionalInfo?: AccessText;
  actionsInstructions?: AccessText;
}

/** Ways on from an error: sign in, prove the status, look at other offers, ask again, ask for help. */
export type BenefitErrorActionType = 'auth' | 'verify' | 'explore' | 'retry' | 'support';

/**
 * For a picture, `value` is the address and `text` carries the code; for a text code, `value` is
 * the code and `text` stays absent.
 */
export interface AccessCode {
  type: 'text' | 'img';
  /** The code itself, or the address of its picture. */
  value: string;
  /** What a picture stands for. */
  text?: string;
  /**
   * Never null: a service's silence is read as false here, and as null for the date below.
   */
  canReissue: boolean;
  canReissueOn: string | null;
}

/** What a benefit card shows below the benefit. */
export type BenefitAccessView =
  | { type: 'loading' }
  | { type: 'redeemable'; code: AccessCode; url?: string | null; terms: AccessTexts }
  | { type: 'activatable'; url?: string | null; terms: AccessTexts }
  /** The member shows the identity card, with or without a code. */
  | { type: 'quorvexId'; code?: AccessCode; terms: AccessTexts }
  /** Here and below, `code` names the case to members and to support. */
  | { type: 'error'; code?: string; terms: AccessTexts; waysOn: BenefitErrorActionType[] }
  | { type: 'expired'; code: string; terms: AccessTexts };

/** On the one button that puts what the member got to use. */
export const ACTION_TEXTS = {
  redeemable: 'ActionTerms.Copy',
  activatable: 'ActionTerms.StartShopping_Codeless.discount',
  quorvexId: 'PerkTerms.ShowQuorvexId',
} as const;

/**
 * The satisfies clause makes a new way on fail to compile until it has a text, while the literal
 * keys keep their exact types.
 */
export const WAY_ON_TEXTS = {
  auth: 'PartnerPage.AnonStartSavingCTA',
  verify: 'Terms.VerifyYourAccount',
  explore: 'Terms.InstRestrictedText4',
  retry: 'ActionTerms.TryAgain',
  support: 'SupportTerms.ContactSupportButton',
} as const satisfies Record<BenefitErrorActionType, TextKey>;

/**
 * Only the instructions can take params, so a text with placeholders has to go second.
 */
const texts = (info: TextKey, instructions: AnyTextKey, params?: TextValues): AccessTexts => ({
  actionAdditionalInfo: { key: info },
  actionsInstructions: { key: instructions, params },
});

/**
 * Perks and offers share this object and the next one, so neither may be changed in place.
 */
const OUT_OF_CODES = texts('PerkTerms.OutOfCodes', 'PerkTerms.PleaseCheckBackShortly');
const RESTRICTED = texts('AccountTerms.AccountRestricted', 'PerkTerms.AccountRestricted.discount');

/**
 * The ways on keep the order in which they are passed.
 */
const error = (code: string, terms: AccessTexts, ...waysOn: BenefitErrorActionType[]): BenefitAccessView => ({
  type: 'error',
  code,
  terms,
  waysOn,
});

export const SMALL_PROBLEM = texts('PerkTerms.SmallProblem', 'ErrorTerms.SomethingWentWrong');

/**
 * The fallback for cases that have no text of their own. Only the code tells them apart, so each
 * caller should pass one that names its case.
 */
const genericError = (code: string) => error(code, SMALL_PROBLEM, 'retry', 'support');

/** For a service that is silent. What it answers later still shows. */
export const OVERDUE = genericError(`${SUCCESS_CODES.BENEFIT_ACCESS_LOADING}.BENEFIT_ACCESS_LOADING`);

/**
 * Finds the data type that belongs to one action code. It works only for a code that has a union
 * member to itself: the two ACCESS_ERROR codes share one, so either of them alone would give
 * never.
 */
type Data<Code> = Extract<BenefitAccessAction, { code: Code }> extends { data: infer Found } ? Found : never;
type PerkSuccess = Data<typeof SUCCESS_CODES.PERK_ACCESS_SUCCESS>;
type OfferSuccess = Data<typeof SUCCESS_CODES.OFFER_ACCESS_SUCCESS>;

/**
 * A text that is null, absent or empty becomes undefined rather than an empty key.
 */
const ownTexts = ({ terms: { additionalInfo, instructions } }: PerkSuccess | OfferSuccess): AccessTexts => ({
  actionAdditionalInfo: additionalInfo ? { key: additionalInfo } : undefined,
  actionsInstructions: instructions ? { key: instructions } : undefined,
});

/**
 * The perk type is looked at before the code, so a perk of type NO_CODE shows the card even if the
 * answer holds a code. Then the channel decides, and for shops the display type.
 */
function mapPerkAccessSuccessResult(perk: PerkSuccess): BenefitAccessView {
  const terms = ownTexts(perk);
  const { perkType, channel, codeDisplayType, url, code, codeImageUrl, canReissue, canReissueOn } = perk;
  if (perkType === PERK_TYPE_CODES.NO_CODE) return { type: 'quorvexId', terms };
  if (perkType === PERK_TYPE_CODES.URL_BASED) return { type: 'activatable', url, terms };
  // A type outside the known ones still counts as a success upstream, for example 9, and ends here
  // as an error with the code 02.
  if (!isCodedPerk(perk)) return genericError(SUCCESS_CODES.PERK_ACCESS_SUCCESS);

  const reissue = { canReissue: canReissue ?? false, canReissueOn: canReissueOn ?? null };
  const asText: AccessCode = { type: 'text', value: code ?? '', ...reissue };
  // Online codes are shown as text whatever the display type says. Any other channel is treated as
  // a shop.
  if (channel === 'online') return { type: 'redeemable', code: asText, url, terms };
  switch (codeDisplayType) {
    case PERK_CODE_DISPLAY_TYPE_CODES.TEXT:
      return { type: 'quorvexId', code: asText, terms };
    case PERK_CODE_DISPLAY_TYPE_CODES.IMAGE:
      return {
        type: 'quorvexId',
        code: { type: 'img', value: codeImageUrl ?? '', text: code ?? '', ...reissue },
        terms,
      };
    // In a shop the display type must be known. An answer with perkType 1 and a code but no
    // codeDisplayType lands here.
    default:
      return genericError(SUCCESS_CODES.PERK_ACCESS_SUCCESS);
  }
}

/**
 * Typed as unknown so that includes accepts a restriction that is null, absent or not one of the
 * listed numbers.
 */
const RESTRICTIONS: unknown[] = Object.values(PERK_RESTRICTION_CODES);

/**
 * The order decides when several reasons apply: an answer with `restricted`, perkType 3 and an
 * empty code is reported as restricted, not as out of codes. As `in` asks only for the field,
 * `restricted: false` counts as well.
 */
function mapPerkAccessFailureResult(perk: PerkAccessResponse & { outOfCodes?: true }): BenefitAccessView {
  const prefix = `${ERROR_CODES.PERK_ACCESS_FAILURE}.PERK_ACCESS_FAILURE`;
  if ('restricted' in perk) {
    const code = `${prefix}.RESTRICTED`;
    // Zero is a listed value, so restriction 0 gives RESTRICTED.0. An unlisted 3 gives RESTRICTED
    // without a number and offers a retry instead of other offers.
    return RESTRICTIONS.includes(perk.restriction)
      ? error(`${code}.${perk.restriction}`, RESTRICTED, 'explore', 'support')
      : genericError(code);
  }
  if ('ineligible' in perk) {
    // The dash fills the text's param when the service names no institution.
    const institutionName = perk.institutionName ?? '-';
    const terms = texts('PerkTerms.IneligibleInstitution', 'Terms.InstRestrictedText1', { institutionName });
    return error(`${prefix}.INELIGIBLE.${perk.perkMinimumInstitution}`, terms, 'explore', 'support');
  }
  if (perk.outOfCodes) return error(`${prefix}.OUT_OF_CODES.${perk.perkType}`, OUT_OF_CODES, 'retry', 'support');
  // Reached by an answer with none of these marks, such as an empty object, which gives
  // 5.PERK_ACCESS_FAILURE.
  return genericError(prefix);
}

/**
 * Unlike a perk, an offer of a coded type without a code is no error: the member shows the card
 * instead.
 */
function mapOfferAccessSuccessResult(offer: OfferSuccess): BenefitAccessView {
  const terms = ownTexts(offer);
  const { offerType, channel, code, destinationUrl } = offer;
  switch (offerType) {
    case OFFER_TYPE_CODES.ID:
      return { type: 'quorvexId', terms };
    case OFFER_TYPE_CODES.UNIQUE_CODE:
    case OFFER_TYPE_CODES.GENERIC_CODE: {
      if (!code) return { type: 'quorvexId', terms };
      // Offer answers have no reissue fields in their schema, so these two are fixed.
      const asText: AccessCode = { type: 'text', value: code, canReissue: false, canReissueOn: null };
      if (channel !== 'online') return { type: 'quorvexId', code: asText, terms };
      return { type: 'redeemable', code: asText, url: destinationUrl, terms };
    }
    case OFFER_TYPE_CODES.UNSUPPORTED:
      return genericError('03.OFFER_ACCESS_FAILURE.UNSUPPORTED.-1');
    default:
      return genericError(SUCCESS_CODES.OFFER_ACCESS_SUCCESS);
  }
}

/**
 * Gets every answer without an error whose result isn't SUCCESS, a missing result included.
 * OUT_OF_CODES ends in the offer's type, the other two named cases in the result: type 3 with
 * result 2 gives OUT_OF_CODES.3, result 4 gives RESTRICTED.4.
 */
function mapOfferAccessFailureResult({ result, offerType }: OfferAccessResponse): BenefitAccessView {
  const prefix = `${ERROR_CODES.OFFER_ACCESS_FAILURE}.OFFER_ACCESS_FAILURE`;
  switch (result) {
    case OFFER_CODE_ISSUE_RESULT_CODES.OUT_OF_CODES:
      return error(`${prefix}.OUT_OF_CODES.${offerType}`, OUT_OF_CODES, 'retry', 'support');
    case OFFER_CODE_ISSUE_RESULT_CODES.ACCESS_RESTRICTED:
      return error(`${prefix}.RESTRICTED.${result}`, RESTRICTED, 'explore', 'support');
    case OFFER_CODE_ISSUE_RESULT_CODES.ERROR:
      return genericError(`${prefix}.ERROR.${result}`);
    default:
      // An unknown or absent result gives the bare 7, with no name behind it.
      return genericError(ERROR_CODES.OFFER_ACCESS_FAILURE);
  }
}

/**
 * There is no default, so under strict null checks a new action code fails to compile until it has
 * a case here.
 */
export function mapAccessResultToAction({ action }: BenefitAccessResult): BenefitAccessView {
  switch (action.code) {
    // IDLE comes both while the benefit or the member's status is awaited and when access wasn't
    // asked for yet. The card looks the same; the result's state tells them apart.
    case SUCCESS_CODES.IDLE:
    case SUCCESS_CODES.BENEFIT_ACCESS_LOADING:
      return { type: 'loading' };
    case ERROR_CODES.AUTH_ERROR:
      // Has no code and no texts, as nothing failed: the member has one step to take, to verify if
      // signed in and otherwise to sign in.
      return { type: 'error', terms: {}, waysOn: [action.data.isSignedIn ? 'verify' : 'auth'] };
    case ERROR_CODES.MISSING_DATA:
      return genericError('1.MISSING_DATA');
    case ERROR_CODES.INVALID_BENEFIT_TYPE:
      return genericError('2.INVALID_BENEFIT_TYPE');
    // A type of its own without ways on, since asking again can't bring an ended benefit back.
    case ERROR_CODES.EXPIRED_BENEFIT: {
      const terms = texts('PerkTerms.KnownIssue_OfferExpiredTitle', 'PerkTerms.KnownIssue_OfferExpiredSubcopy');
      return { type: 'expired', code: '3.EXPIRED_BENEFIT', terms };
    }
    case ERROR_CODES.PERK_ACCESS_ERROR:
      // The service's own code goes last, so an error E1 reads 4.PERK_ACCESS_ERROR.E1.
      return genericError(`4.PERK_ACCESS_ERROR.${action.data.code}`);
    case ERROR_CODES.OFFER_ACCESS_ERROR:
      return genericError(`6.OFFER_ACCESS_ERROR.${action.data.code}`);
    case SUCCESS_CODES.PERK_ACCESS_SUCCESS:
      return mapPerkAccessSuccessResult(action.data);
    case ERROR_CODES.PERK_ACCESS_FAILURE:
      return mapPerkAccessFailureResult(action.data);
    case SUCCESS_CODES.OFFER_ACCESS_SUCCESS:
      return mapOfferAccessSuccessResult(action.data);
    case ERROR_CODES.OFFER_ACCESS_FAILURE:
      return mapOfferAccessFailureResult(action.data);
  }
}
