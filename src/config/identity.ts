import { WEB_BASE_URL } from './addresses';
import { applicationId, auth0Domain } from './app';
import { build } from './build';
import { localService } from './localServices';

export type IdentityEnvironment = 'prod' | 'staging';

export const identityEnvironment = (domain: string | undefined): IdentityEnvironment =>
  domain?.endsWith('.com') ? 'prod' : 'staging';

export const auth0Env = identityEnvironment(auth0Domain);

const isProduction = auth0Env === 'prod';

export const auth0ClientId = (isProduction ? build.identityClientId : build.identityStagingClientId) ?? 'local';

/** The web site on which members prove their status. */
export const idfBaseUrl = (isProduction ? build.loginAddress : build.loginStagingAddress) ?? localService('login');
export const idfHostname = new URL(idfBaseUrl).hostname;

export const memberLookupApiBaseUrl =
  (isProduction ? build.lookupAddress : build.lookupStagingAddress) ?? localService('lookup');

/** Clients as which the app was known to the provider before. Their refresh tokens can't be renewed any more. */
export const formerClientIds = (build.identityFormerClientIds ?? '').split(',').filter(Boolean);

export const TOKEN_SCOPE = 'openid profile email offline_access';
/** Remaining life that every token must have when it's handed out. */
export const TOKEN_MIN_TTL_S = 600;
export const TOKEN_AUDIENCE = build.tokenAudience ?? 'https://www.quorvex.localhost/app-api';
export const EXCHANGE_CODE_SCOPE = 'openid get:exchangecode';

/** The only tokens for other audiences that requests may ask for. */
export const ALLOWED_MRRT_VALUES: readonly { audience: string; scope: string }[] = [
  { audience: TOKEN_AUDIENCE, scope: EXCHANGE_CODE_SCOPE },
];

export const getVerificationUrl = (regionCode: string, locale: string) =>
  `${WEB_BASE_URL}/${regionCode}/${locale}/account/verify`;

export const getLandingUrl = (regionCode: string, locale: string) =>
  `${WEB_BASE_URL}/${regionCode}/${locale}/account/landing?action=register`;

interface VerificationOptions {
  regionCode: string;
  locale: string;
  redirectUri: string;
  /** The member's consent, as the web pages read it. */
  appCC: string;
  stub?: string;
  platform: string;
  version: string;
}

export function getIDFVerificationUrl(options: VerificationOptions) {
  const { regionCode, locale, redirectUri, appCC, stub, platform, version } = options;
  const query = {
    source: 'app',
    redirect_uri: redirectUri,
    appCC,
    platform: platform + version,
    ...(stub && { stub }),
  };
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${idfBaseUrl}/${regionCode.toUpperCase()}/${locale}/account/verify?${pairs.join('&')}`;
}

/** The verification flow in the system browser ends on a link that begins with this address. */
export const getIDFVerificationCallbackUrl = () =>
  `${applicationId}://account/auth/verify/${idfHostname}/${applicationId}/callback`;
