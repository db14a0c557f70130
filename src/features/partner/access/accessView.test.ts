/*
 * Checks the way from the facts about a member, a benefit and a service's answer to what the card
 * shows. Both steps run for real: calculateBenefitAccess decides on a state and an action, and
 * mapAccessResultToAction turns the action into a view. The first table varies the facts around
 * the request, the second covers answers that grant something, and the third covers those that end
 * in an error. Answers pass through the schemas first, so coercion and absent fields count as they
 * do for parsed answers.
 */
import type { Benefit } from '@/data';

import { OfferAccessResponseSchema, PerkAccessResponseSchema } from './accessAnswers';
import { mapAccessResultToAction } from './accessView';
import { calculateBenefitAccess } from './benefitAccess';

/**
 * The other benefits are copies of this one with the channel or the type changed. It has no end
 * date, so it never counts as expired.
 */
const PERK: Benefit = { id: '1', type: 'perk', partnerId: 'p', displayName: 'B', channel: 'online', content: {} };
const INSTORE = { ...PERK, channel: 'instore' };
const OFFER = { ...PERK, type: 'offer' };
const INSTORE_OFFER = { ...INSTORE, type: 'offer' };
/**
 * The texts of READY's access details after mapping: each is wrapped as a key. No params are
 * expected, as only the app's own texts carry them.
 */
const TERMS = { actionAdditionalInfo: { key: 'Info' }, actionsInstructions: { key: 'Ask' } };
/**
 * What a perk's code gets when the service is silent on reissue or sends null, and what an offer's
 * code gets in every case.
 */
const NO_REISSUE = { canReissue: false, canReissueOn: null };
/** Services may name a field also where they have nothing to say. */
const NOTHING = {
  codeDisplayType: null,
  codeImageUrl: null,
  url: null,
  canReissue: null,
  canReissueOn: null,
  error: null,
};

/**
 * Taken from the function's own parameter, so a new fact there must be added to READY before this
 * compiles.
 */
type Facts = Parameters<typeof calculateBenefitAccess>[0];

/**
 * Nothing stands in the way here and nothing was asked for, which gives "attemptAccess". A row
 * overrides just the facts it is about, so the reason for its result is the override alone.
 */
const READY: Facts = {
  member: 'verified',
  benefit: PERK,
  accessDetails: { additionalInfo: 'Info', instructions: 'Ask' },
  areDetailsAwaited: false,
  perkAccess: { isIdle: true, data: undefined },
  offerAccess: { isIdle: true, data: undefined },
};

/**
 * Returns the state beside the view, because different states can look alike: "loading",
 * "attemptAccess" and "loadingAccessResult" all show as loading.
 */
const show = (facts: Partial<Facts>) => {
  // The merge is shallow: a row that gives perkAccess replaces that whole object, so it must name
  // both isIdle and data.
  const result = calculateBenefitAccess({ ...READY, ...facts });
  return { state: result.state, view: mapAccessResultToAction(result) };
};

/** What the card shows for an answer as the service sends it. */
const showAnswer = (benefit: Benefit, answer: object) =>
  show({
    benefit,
    perkAccess: { isIdle: false, data: PerkAccessResponseSchema.parse(answer) },
    offerAccess: { isIdle: false, data: OfferAccessResponseSchema.parse(answer) },
  }).view;

/**
 * Evaluated when the table is built, before the tests run. One second ago is thus already past,
 * and only gets older until the comparison with the clock.
 */
const secondsAgo = (seconds: number) => new Date(Date.now() - seconds * 1000).toISOString();

// The rows also fix the order of the checks: a visitor without a loaded benefit sees loading, not
// the way to sign in. toMatchObject compares only the fields a row names, so the error rows can
// leave out their texts.
it.each<[string, Partial<Facts>, string, object]>([
  ['it is loading, whoever asks', { benefit: undefined, member: 'visitor' }, 'loading', { type: 'loading' }],
  ['nobody is signed in', { member: 'visitor' }, 'error', { waysOn: ['auth'] }],
  ['the member isn’t verified', { member: 'unverified' }, 'error', { waysOn: ['verify'] }],
  ['it isn’t known yet whether they are', { member: 'waiting' }, 'loading', { type: 'loading' }],
  ['that can’t be found out', { member: 'failed' }, 'error', { code: '1.MISSING_DATA', waysOn: ['retry', 'support'] }],
  [
    'there are no access details',
    { accessDetails: null },
    'error',
    { code: '1.MISSING_DATA', waysOn: ['retry', 'support'] },
  ],
  ['it’s a competition', { benefit: { ...PERK, type: 'competition' } }, 'error', { code: '2.INVALID_BENEFIT_TYPE' }],
  ['it has just ended', { benefit: { ...PERK, endDate: secondsAgo(1) } }, 'error', { type: 'expired' }],
  ['its end can’t be read', { benefit: { ...PERK, endDate: 'soon' } }, 'attemptAccess', { type: 'loading' }],
  ['nobody has asked for access', {}, 'attemptAccess', { type: 'loading' }],
  [
    'an answer is awaited',
    { perkAccess: { isIdle: false, data: undefined } },
    'loadingAccessResult',
    { type: 'loading' },
  ],
])('when %s', (_, facts, state, view) => expect(show(facts)).toMatchObject({ state, view }));

// toEqual demands the whole view but treats undefined as absent, so fields left undefined need no
// mention. The answer without a type holds codeDisplayType and no perkType, which makes it a
// generic code; where perkType is 0, the code it holds is dropped.
it.each<[string, Benefit, object, object]>([
  [
    'an online code',
    PERK,
    { perkType: 3, code: 'Ab-1', url: 'u', canReissue: true, canReissueOn: 'd' },
    {
      type: 'redeemable',
      code: { type: 'text', value: 'Ab-1', canReissue: true, canReissueOn: 'd' },
      url: 'u',
      terms: TERMS,
    },
  ],
  [
    'a code with nothing beside it',
    PERK,
    { ...NOTHING, perkType: 3, code: 'Ab-1' },
    { type: 'redeemable', code: { type: 'text', value: 'Ab-1', ...NO_REISSUE }, url: null, terms: TERMS },
  ],
  ['a link', PERK, { perkType: 2, url: 'u' }, { type: 'activatable', url: 'u', terms: TERMS }],
  ['no code, whatever it holds', PERK, { perkType: 0, code: 'Ab-1' }, { type: 'quorvexId', terms: TERMS }],
  [
    'a code for shops, of no type',
    INSTORE,
    { codeDisplayType: 1, code: 'Ab-1' },
    { type: 'quorvexId', code: { type: 'text', value: 'Ab-1', ...NO_REISSUE }, terms: TERMS },
  ],
  [
    'a code as a picture',
    INSTORE,
    { perkType: 1, codeDisplayType: 2, code: 'Ab-1', codeImageUrl: 'i', canReissue: true, canReissueOn: 'd' },
    {
      type: 'quorvexId',
      code: { type: 'img', value: 'i', text: 'Ab-1', canReissue: true, canReissueOn: 'd' },
      terms: TERMS,
    },
  ],
  [
    'an offer’s code',
    OFFER,
    { offerType: 1, result: 1, code: 'Ab-1', destinationUrl: 'u' },
    { type: 'redeemable', code: { type: 'text', value: 'Ab-1', ...NO_REISSUE }, url: 'u', terms: TERMS },
  ],
  [
    'an offer’s code for shops',
    INSTORE_OFFER,
    { offerType: 3, result: 1, code: 'Ab-1' },
    { type: 'quorvexId', code: { type: 'text', value: 'Ab-1', ...NO_REISSUE }, terms: TERMS },
  ],
  ['an offer without a code', OFFER, { offerType: 3, result: 1, code: '' }, { type: 'quorvexId', terms: TERMS }],
  ['an offer for card holders', OFFER, { offerType: 2, result: 1 }, { type: 'quorvexId', terms: TERMS }],
])('shows %s', (_, benefit, answer, view) => expect(showAnswer(benefit, answer)).toEqual(view));

/**
 * Arrays are compared in order and length, so these also fix which way on comes first.
 */
const [RETRY, EXPLORE] = [
  ['retry', 'support'],
  ['explore', 'support'],
];

// The first column is both the test's name and the expected code. An empty code with perkType 3
// gives OUT_OF_CODES.3. Restriction 3 isn't among 0, 1, 2, 4 and 8, so its number is left off and
// the way on is to retry. The numeric 404 arrives as text, since the schema coerces error codes.
// An in-store code without a display type ends in plain 02.
it.each<[string, Benefit, object, string[]]>([
  ['4.PERK_ACCESS_ERROR.E1', PERK, { error: { code: 'E1' } }, RETRY],
  ['5.PERK_ACCESS_FAILURE.OUT_OF_CODES.3', PERK, { perkType: 3, code: '' }, RETRY],
  ['5.PERK_ACCESS_FAILURE.RESTRICTED.0', PERK, { restricted: true, restriction: 0 }, EXPLORE],
  ['5.PERK_ACCESS_FAILURE.RESTRICTED', PERK, { restricted: true, restriction: 3 }, RETRY],
  ['5.PERK_ACCESS_FAILURE.INELIGIBLE.4', PERK, { ineligible: true, perkMinimumInstitution: 4 }, EXPLORE],
  ['5.PERK_ACCESS_FAILURE', PERK, {}, RETRY],
  ['02', PERK, { perkType: 9 }, RETRY],
  ['02', INSTORE, { perkType: 1, code: 'Ab-1' }, RETRY],
  ['6.OFFER_ACCESS_ERROR.404', OFFER, { error: { code: 404 } }, RETRY],
  ['7.OFFER_ACCESS_FAILURE.OUT_OF_CODES.3', OFFER, { offerType: 3, result: 2 }, RETRY],
  ['7.OFFER_ACCESS_FAILURE.RESTRICTED.4', OFFER, { result: 4 }, EXPLORE],
  ['7.OFFER_ACCESS_FAILURE.ERROR.8', OFFER, { result: 8 }, RETRY],
  ['7', OFFER, {}, RETRY],
  ['03.OFFER_ACCESS_FAILURE.UNSUPPORTED.-1', OFFER, { offerType: -1, result: 1 }, RETRY],
  ['03', OFFER, { offerType: 9, result: 1 }, RETRY],
])('%s leads on', (code, benefit, answer, waysOn) =>
  expect(showAnswer(benefit, answer)).toMatchObject({ type: 'error', code, waysOn }),
);
