import type { Benefit, BenefitAccessDetails } from '@/data';
import type { MemberStatus } from '@/member';

import type { OfferAccessResponse, PerkAccessResponse } from './accessAnswers';
import { OFFER_CODE_ISSUE_RESULT_CODES, PERK_TYPE_CODES } from './accessCodes';

/** Shown to members as the first part of an error's code. */
export const ERROR_CODES = {
  AUTH_ERROR: '0',
  MISSING_DATA: '1',
  INVALID_BENEFIT_TYPE: '2',
  EXPIRED_BENEFIT: '3',
  PERK_ACCESS_ERROR: '4',
  PERK_ACCESS_FAILURE: '5',
  OFFER_ACCESS_ERROR: '6',
  OFFER_ACCESS_FAILURE: '7',
} as const;

export const SUCCESS_CODES = {
  IDLE: '00',
  BENEFIT_ACCESS_LOADING: '01',
  PERK_ACCESS_SUCCESS: '02',
  OFFER_ACCESS_SUCCESS: '03',
} as const;

/** Where and how the benefit is used. */
interface Use {
  channel: string;
  terms: Pick<BenefitAccessDetails, 'additionalInfo' | 'instructions'>;
}

export type BenefitAccessAction =
  | { code: typeof SUCCESS_CODES.IDLE | typeof SUCCESS_CODES.BENEFIT_ACCESS_LOADING }
  | { code: typeof SUCCESS_CODES.PERK_ACCESS_SUCCESS; data: PerkAccessResponse & Use }
  | { code: typeof SUCCESS_CODES.OFFER_ACCESS_SUCCESS; data: OfferAccessResponse & Use }
  | { code: typeof ERROR_CODES.AUTH_ERROR; data: { isSignedIn: boolean } }
  | { code: typeof ERROR_CODES.MISSING_DATA }
  | { code: typeof ERROR_CODES.INVALID_BENEFIT_TYPE }
  | { code: typeof ERROR_CODES.EXPIRED_BENEFIT }
  | { code: typeof ERROR_CODES.PERK_ACCESS_ERROR | typeof ERROR_CODES.OFFER_ACCESS_ERROR; data: { code: string } }
  | { code: typeof ERROR_CODES.PERK_ACCESS_FAILURE; data: PerkAccessResponse & { outOfCodes?: true } }
  | { code: typeof ERROR_CODES.OFFER_ACCESS_FAILURE; data: OfferAccessResponse };

/** "attemptAccess": nothing stands in the way, and access was not asked for yet. */
export type BenefitAccessState = 'loading' | 'attemptAccess' | 'loadingAccessResult' | 'success' | 'error';

export interface BenefitAccessResult {
  state: BenefitAccessState;
  action: BenefitAccessAction;
}

interface AccessRequest<Answer> {
  isIdle: boolean;
  /** Absent while the request is under way. */
  data: Answer | undefined;
}

export interface BenefitAccessFacts {
  member: MemberStatus;
  /** Absent while it's on its way. */
  benefit: Benefit | undefined;
  /** Null when there are none, so that the benefit can't be used. */
  accessDetails: BenefitAccessDetails | null | undefined;
  /** What was got waits for them, so that their texts don't push it away later. */
  areDetailsAwaited: boolean;
  perkAccess: AccessRequest<PerkAccessResponse>;
  offerAccess: AccessRequest<OfferAccessResponse>;
}

const { IDLE, BENEFIT_ACCESS_LOADING, PERK_ACCESS_SUCCESS, OFFER_ACCESS_SUCCESS } = SUCCESS_CODES;

const CODED_PERKS: unknown[] = [
  PERK_TYPE_CODES.GENERIC_CODE,
  PERK_TYPE_CODES.UNIQUE_CODE,
  PERK_TYPE_CODES.UNIQUE_CODE_PER_STUDENT,
];

export const isCodedPerk = ({ perkType }: PerkAccessResponse) => CODED_PERKS.includes(perkType);

function readPerkAnswer(answer: PerkAccessResponse, use: Use): BenefitAccessAction {
  if (answer.error) return { code: ERROR_CODES.PERK_ACCESS_ERROR, data: answer.error };
  const isUntyped = 'codeDisplayType' in answer && !('perkType' in answer);
  const perk = isUntyped ? { ...answer, perkType: PERK_TYPE_CODES.GENERIC_CODE } : answer;
  if (isCodedPerk(perk) && !perk.code) {
    return { code: ERROR_CODES.PERK_ACCESS_FAILURE, data: { ...perk, outOfCodes: true } };
  }
  if (!('perkType' in perk)) return { code: ERROR_CODES.PERK_ACCESS_FAILURE, data: perk };
  return { code: PERK_ACCESS_SUCCESS, data: { ...perk, ...use } };
}

function readOfferAnswer(answer: OfferAccessResponse, use: Use): BenefitAccessAction {
  if (answer.error) return { code: ERROR_CODES.OFFER_ACCESS_ERROR, data: answer.error };
  if (answer.result !== OFFER_CODE_ISSUE_RESULT_CODES.SUCCESS) {
    return { code: ERROR_CODES.OFFER_ACCESS_FAILURE, data: answer };
  }
  return { code: OFFER_ACCESS_SUCCESS, data: { ...answer, ...use } };
}

const isSuccess = ({ code }: BenefitAccessAction) => code === PERK_ACCESS_SUCCESS || code === OFFER_ACCESS_SUCCESS;

const NOWHERE: Use = { channel: '', terms: {} };

/** Whether the member got a code, a link, or may show their card. */
export const isPerkGranted = (answer: PerkAccessResponse) => isSuccess(readPerkAnswer(answer, NOWHERE));
export const isOfferGranted = (answer: OfferAccessResponse) => isSuccess(readOfferAnswer(answer, NOWHERE));

/** What a member may do with a benefit, and what came of the request for it. */
export function calculateBenefitAccess(facts: BenefitAccessFacts): BenefitAccessResult {
  const { member, benefit, accessDetails, perkAccess, offerAccess } = facts;
  const refuse = (action: BenefitAccessAction): BenefitAccessResult => ({ state: 'error', action });

  if (!benefit || member === 'waiting') return { state: 'loading', action: { code: IDLE } };
  if (member === 'visitor' || member === 'unverified') {
    return refuse({ code: ERROR_CODES.AUTH_ERROR, data: { isSignedIn: member === 'unverified' } });
  }
  if (member === 'failed' || accessDetails === null) return refuse({ code: ERROR_CODES.MISSING_DATA });
  const { type, channel, endDate } = benefit;
  if (type !== 'perk' && type !== 'offer') return refuse({ code: ERROR_CODES.INVALID_BENEFIT_TYPE });
  // A date that is absent or can't be read never counts as past.
  if (Date.parse(endDate ?? '') < Date.now()) return refuse({ code: ERROR_CODES.EXPIRED_BENEFIT });

  const isPerk = type === 'perk';
  if ((isPerk ? perkAccess : offerAccess).isIdle) return { state: 'attemptAccess', action: { code: IDLE } };

  const { additionalInfo, instructions } = accessDetails ?? {};
  const use: Use = { channel, terms: { additionalInfo, instructions } };
  const action = isPerk
    ? perkAccess.data && readPerkAnswer(perkAccess.data, use)
    : offerAccess.data && readOfferAnswer(offerAccess.data, use);
  if (!action || (isSuccess(action) && facts.areDetailsAwaited)) {
    return { state: 'loadingAccessResult', action: { code: BENEFIT_ACCESS_LOADING } };
  }
  return { state: isSuccess(action) ? 'success' : 'error', action };
}
