import { isLoggerEnabled, keys } from '@/config';
import { Logger } from '@/logging';
import { type MarketingSettings, marketing } from '@/platform/marketing';

import { getConsentStatus, onConsentChange } from '../consent/serviceConsent';
import { quietly } from '../quietly';
import { useSystemStore } from './systemStore';

const CATEGORY = 'exponea';

const { marketingAddress: address, marketingProject: projectToken, marketingToken: authorizationToken } = keys;

/** Undefined in a build without an account there, which leaves the platform off. */
const settings: MarketingSettings | undefined =
  address && projectToken && authorizationToken
    ? { address, projectToken, authorizationToken, isTalkative: isLoggerEnabled }
    : undefined;

const isAllowed = () => getConsentStatus('bloomReach');
const setIsRunning = (isRunning: boolean) => useSystemStore.getState().setIsExponeaConfigured(isRunning);

export const isRunning = () => useSystemStore.getState().isExponeaConfigured;

/** Whether what it should hear is worth keeping until it runs. */
export const isExpected = () => Boolean(settings) && isAllowed();

async function start(onStart: () => void) {
  if (!settings) return;
  try {
    await marketing.setLogLevel(isLoggerEnabled ? 'VERBOSE' : 'ERROR');
    if (!(await marketing.isConfigured())) await marketing.configure(settings);
    if (!isAllowed()) return await marketing.stop(); // the member has changed their mind meanwhile
    onStart();
    setIsRunning(true);
  } catch (error) {
    Logger.error(CATEGORY, 'Initialize', error);
  }
}

function stop() {
  if (!isRunning()) return;
  setIsRunning(false);
  void quietly(CATEGORY, marketing.stop);
}

/**
 * Runs the marketing platform while the member allows it: as soon as it runs, it registers the phone for pushes and
 * begins to collect. Never fails: without it the app only gets no messages.
 */
export async function runWhileAllowed(onStart: () => void) {
  onConsentChange('bloomReach', (isAllowedNow) => (isAllowedNow ? void start(onStart) : stop()));
  if (isAllowed()) await start(onStart);
}
