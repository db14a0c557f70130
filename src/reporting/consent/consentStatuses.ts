import type { ServiceDecision } from '@/platform/consent';

/** Services in the order in which the consent platform's rule set is read, each with its identifier there. */
export const CONSENT_TEMPLATE_IDS = {
  appsFlyer: 'Ia6kLS__k',
  bloomReach: 'z2C3R9qb3',
  googleAnalyticsForFirebase: 'swJoo2fPO',
  launchDarklyABTesting: 'G1nwPdATmDyam4',
  launchDarklyFeatureFlagging: 'BiSknwcy0xNyn9',
  segment: 'D45pbKEZI',
  /** Crash reporting isn't in the rule set. */
  sentry: '',
  uxCam: 'cNmO_xo7t',
  userCentrics: 'D3Bp6KpvhNN',
  playable: 'NJldpC-E2TVtBg',
};

export type ConsentService = keyof typeof CONSENT_TEMPLATE_IDS;

/** What the member allows, by service. */
export type ConsentStatuses = Record<ConsentService, boolean>;

const SERVICES = Object.keys(CONSENT_TEMPLATE_IDS) as ConsentService[];

const statusesBy = (isGranted: (service: ConsentService) => boolean) =>
  Object.fromEntries(SERVICES.map((service) => [service, isGranted(service)])) as ConsentStatuses;

export const defaultConsentStatuses = statusesBy((service) => service === 'sentry');

/** A service on which the platform holds no decision keeps its default. */
export const userCentricsServiceConsentToPrivacyConsentStatuses = (decisions: ServiceDecision[]): ConsentStatuses =>
  statusesBy((service) => {
    const decision = decisions.find(({ templateId }) => templateId === CONSENT_TEMPLATE_IDS[service]);
    return decision ? Boolean(decision.status) : defaultConsentStatuses[service];
  });

/** The decisions as the analytics services read them, for the given identifiers only. */
export const privacyConsentStatusesToTemplateIds = (
  statuses: ConsentStatuses,
  applicable: readonly string[],
): Record<string, boolean> =>
  Object.fromEntries(
    SERVICES.filter((service) => applicable.includes(CONSENT_TEMPLATE_IDS[service])).map((service) => [
      CONSENT_TEMPLATE_IDS[service],
      statuses[service],
    ]),
  );
