/** What a perk's answer says of its code. */
export const PERK_TYPE_CODES = {
  NO_CODE: 0,
  GENERIC_CODE: 1,
  URL_BASED: 2,
  UNIQUE_CODE: 3,
  UNIQUE_CODE_PER_STUDENT: 4,
} as const;

/** How a code is shown in a shop. */
export const PERK_CODE_DISPLAY_TYPE_CODES = { TEXT: 1, IMAGE: 2 } as const;

/** Why the member gets no perk. */
export const PERK_RESTRICTION_CODES = {
  UNRESTRICTED: 0,
  INSTITUTION_NOT_ELIGIBLE: 1,
  USER_NOT_A_STUDENT: 2,
  USER_NOT_STAFF: 4,
  USER_RESTRICTED: 8,
} as const;

export const OFFER_TYPE_CODES = { UNSUPPORTED: -1, UNIQUE_CODE: 1, ID: 2, GENERIC_CODE: 3 } as const;

export const OFFER_CODE_ISSUE_RESULT_CODES = { SUCCESS: 1, OUT_OF_CODES: 2, ACCESS_RESTRICTED: 4, ERROR: 8 } as const;
