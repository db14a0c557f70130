import { isLoggerEnabled, keys } from '@/config';
import { type DeepLinkResult, type InstallResult, attribution } from '@/platform/attribution';

import { memberWasAsked } from '../consent/consentStage';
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
    await quietly(SERVICE, () => attribution.start({ devKey, isTalkative: isLoggerEnabled }));
  },
  /** The empty text stands for nobody. */
  setCustomerUserId(id: string) {
    if (keys.attribution) attribution.setCustomerUserId(id);
  },
};
