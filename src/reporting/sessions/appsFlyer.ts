import { isLoggerEnabled, keys } from '@/config';
import { Logger } from '@/logging';
import { type InstallResult, attribution } from '@/platform/attribution';

import { memberWasAsked } from '../consent/consentStage';
import { segment } from '../pipeline/segment';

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

/** The attribution service: it tells which link led here, also over an install. */
export const appsFlyer = {
  onDeepLink: attribution.onDeepLink,
  onInstallConversionData: attribution.onInstallConversionData,
  /**
   * Once, after the listeners were registered: what comes in before them is lost. It runs whatever the member allows,
   * or links would lead nowhere; events need their consent.
   */
  async start() {
    if (!keys.attribution) return;
    await memberWasAsked();
    attribution.onInstallConversionData(reportInstall);
    try {
      await attribution.start({ devKey: keys.attribution, isTalkative: isLoggerEnabled });
    } catch (error) {
      Logger.warn('appsFlyer', 'Failed to start', error);
    }
  },
};
