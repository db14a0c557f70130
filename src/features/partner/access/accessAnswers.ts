import { z } from 'zod';

const text = z.string().nullish();
const number = z.number().nullish();
const error = z.looseObject({ code: z.coerce.string(), message: text }).nullish();
/**
 * Set by the app when the service gave no answer of its own, so that it never said that the member has no code. Then
 * `error` says why.
 */
const failure = z.enum(['refused', 'out-of-reach']).optional();

/**
 * The forms of an answer (granted, restricted, ineligible, error) are told apart by the fields that are there, whatever
 * their value.
 */
export const PerkAccessResponseSchema = z.looseObject({
  perkType: number,
  codeDisplayType: number,
  code: text,
  /** A picture of the code. */
  codeImageUrl: text,
  /** The partner's shop. */
  url: text,
  canReissue: z.boolean().nullish(),
  canReissueOn: text,
  restricted: z.unknown().optional(),
  restriction: number,
  ineligible: z.unknown().optional(),
  perkMinimumInstitution: number,
  institutionName: text,
  error,
  failure,
});

export const OfferAccessResponseSchema = z.looseObject({
  offerType: number,
  result: number,
  code: text,
  destinationUrl: text,
  error,
  failure,
});

export type PerkAccessResponse = z.output<typeof PerkAccessResponseSchema>;
export type OfferAccessResponse = z.output<typeof OfferAccessResponseSchema>;
