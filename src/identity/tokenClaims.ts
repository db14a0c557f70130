import { jwtDecode } from 'jwt-decode';

type Claims = Record<string, unknown>;

/** What the ID token says about the member. */
export interface IdTokenProfileClaims {
  sub: string;
  name?: string;
  givenName?: string;
  familyName?: string;
  middleName?: string;
  nickname?: string;
  preferredUsername?: string;
  profile?: string;
  picture?: string;
  website?: string;
  email?: string;
  emailVerified?: boolean;
  gender?: string;
  birthdate?: string;
  zoneinfo?: string;
  locale?: string;
  phoneNumber?: string;
  phoneNumberVerified?: boolean;
  address?: string;
  updatedAt?: string;
  /** "register" marks a sign-in that created the account. */
  authentication_action?: string;
  /** Seconds since 1970. */
  auth_time?: number;
  sid?: string;
}

const textOrAbsent = (value: unknown) => (typeof value === 'string' ? value : undefined);

function convertUser(claims: Claims): IdTokenProfileClaims | null {
  if (!claims.sub) return null;
  const profile = {
    sub: claims.sub,
    name: claims.name,
    givenName: claims.given_name,
    familyName: claims.family_name,
    middleName: claims.middle_name,
    nickname: claims.nickname,
    preferredUsername: claims.preferred_username,
    profile: claims.profile,
    picture: claims.picture,
    website: claims.website,
    email: claims.email,
    emailVerified: claims.email_verified,
    gender: claims.gender,
    birthdate: claims.birthdate,
    zoneinfo: claims.zoneinfo,
    locale: claims.locale,
    phoneNumber: claims.phone_number,
    phoneNumberVerified: claims.phone_number_verified,
    address: claims.address,
    updatedAt: claims.updated_at,
    authentication_action: textOrAbsent(claims.authentication_action),
    auth_time: typeof claims.auth_time === 'number' ? claims.auth_time : undefined,
    sid: textOrAbsent(claims.sid),
  };
  return profile as IdTokenProfileClaims;
}

/** Null for a token without a subject; throws on a text that isn't a token. */
export const getIdTokenProfileClaims = (idToken: string) => convertUser(jwtDecode<Claims>(idToken));

/** The whole payload; throws on a text that isn't a token. */
export const getAccessTokenClaims = (accessToken: string) =>
  jwtDecode<Claims & { sub?: string; quorvex_id?: string }>(accessToken);
