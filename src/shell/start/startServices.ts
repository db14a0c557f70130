import { registerEmailPreferences } from '@/data';
import { getApiCredentials, initialiseCredentials } from '@/identity';
import { Logger, Sentry } from '@/logging';
import { queryLayer, registerApiCredentialsResolver } from '@/network';
import { featureFlags } from '@/platform/feature-flags';
import { splash } from '@/platform/splash';
import { Exponea, segment } from '@/reporting';

import { analyticsResolvers } from './analyticsResolvers';

/** Once, before the first screen. Nothing here waits: what needs a service later waits for it there. */
export function startServices() {
  registerEmailPreferences();
  queryLayer
    .initialise()
    .catch((error: unknown) => Logger.warn('query', 'The tracking cookie could not be read', error));
  Sentry.initialize();
  void Exponea.initialise();
  Logger.initialize();
  registerApiCredentialsResolver(getApiCredentials);
  void initialiseCredentials(); // before the first drawing, which would hold it up
  splash.keep();
  featureFlags.startStreaming();
  segment.init(analyticsResolvers);
}
