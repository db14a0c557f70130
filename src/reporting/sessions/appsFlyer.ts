import { isLoggerEnabled, keys } from '@/config';
import { type DeepLinkResult, type InstallResult, attribution } from '@/platform/attribution';
import { persistedStorage } from '@/storage';

import { memberWasAsked } from '../consent/consentStage';
import { getConsentStatus, onConsentChange } from '../consent/serviceConsent';
import { segment } from '../pipeline/segment';
import { listenQuietly, quietly } from '../quietly';

const SERVICE = 'appsFlyer';

const isFirstLaunch = (value: unknown) => value === true || value === 'true';

/** The first start after an install is an event of its own, which names what led to it. */
function reportInstall({ status, data }: InstallResult) {
  if (status !== 'success' || !isFirstLaunch(data?.is_first_launch)) return;
  const isOrganic = data?.af_status !== 'Non-organic';
  void segment.trackEvent({
    eventName: isOrganic ? 'Organic Install' : 'Install Attributed',
    provider: 'AppsFlyer',
    ...(!isOrganic && { campaign: { source: data?.media_source, name: data?.campaign } }),
  });
}

const onInstallConversionData = (listener: (result: InstallResult) => void) =>
  listenQuietly(SERVICE, () => attribution.onInstallConversionData(listener));

const ANSWERED = 'attribution-answered';

/** Who refuses the service stays unknown to it: from its first answer on, or it could lose the link to the install. */
const applyConsent = () =>
  quietly(SERVICE, () => {
    const isRefused = !getConsentStatus('appsFlyer');
    attribution.disableAdvertisingIdentifier(isRefused);
    if (persistedStorage.getItem(ANSWERED)) attribution.anonymizeUser(isRefused);
  });

function noteAnswer({ status }: InstallResult) {
  if (status !== 'success' || persistedStorage.getItem(ANSWERED)) return;
  persistedStorage.setItem(ANSWERED, 'yes');
  void applyConsent();
}

/** The attribution service: it tells which link led here, also over an install. */
export const appsFlyer = {
  onDeepLink: (listener: (result: DeepLinkResult) => void) =>
    listenQuietly(SERVICE, () => attribution.onDeepLink(listener)),
  onInstallConversionData,
  /**
   * Once, after the listeners were registered: what comes in before them is lost. It runs whatever the member allows,
   * or links would lead nowhere; events need their consent.
   */
  async start() {
    const devKey = keys.attribution;
    if (!devKey) return;
    await memberWasAsked();
    onInstallConversionData(reportInstall);
    onInstallConversionData(noteAnswer);
    await applyConsent();
    onConsentChange('appsFlyer', () => void applyConsent());
    await quietly(SERVICE, () => attribution.start({ devKey, isTalkative: isLoggerEnabled }));
  },
  /** The empty text stands for nobody. */
  setCustomerUserId(id: string) {
    if (keys.attribution) attribution.setCustomerUserId(id);
  },
};
