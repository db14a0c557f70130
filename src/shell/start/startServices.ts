import { loadMemberStores, registerEmailPreferences } from '@/data';
import { getApiCredentials, initialiseCredentials } from '@/identity';
import { Logger, Sentry } from '@/logging';
import { followMember } from '@/member';
import { queryLayer, registerApiCredentialsResolver } from '@/network';
import { featureFlags } from '@/platform/feature-flags';
import { splash } from '@/platform/splash';
import { Exponea, followConsent, segment } from '@/reporting';

import { analyticsResolvers } from './analyticsResolvers';

/** In their order; nobody waits for one before the next. */
const SERVICES: Record<string, () => unknown> = {
  'e-mail preferences': registerEmailPreferences,
  'stored answers and cookies': () => queryLayer.initialise(),
  'crash reporting': () => Sentry.initialize(),
  consent: followConsent,
  member: followMember,
  marketing: () => Exponea.initialise(),
  logger: () => Logger.initialize(),
  'tokens for requests': () => registerApiCredentialsResolver(getApiCredentials),
  'sign-in': initialiseCredentials, // before the first drawing, which would hold it up
  'stores of the member': loadMemberStores,
  splash: () => splash.keep(),
  flags: () => featureFlags.startStreaming(),
  analytics: () => segment.init(analyticsResolvers),
};

/** One that is missing or broken doesn't keep the others, and with them the app, from starting. */
async function start(name: string, begin: () => unknown) {
  try {
    await begin();
  } catch (error) {
    Logger.error('startServices', `Did not start: ${name}`, error);
  }
}

/** Once, before the first screen. What needs a service later waits for it there. */
export const startServices = () => Object.entries(SERVICES).forEach(([name, begin]) => void start(name, begin));
