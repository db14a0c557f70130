import { usePathname } from 'expo-router';
import { useEffect, useRef } from 'react';

import { calculateHref, extractCampaignParams } from '@/links';
import { Logger } from '@/logging';
import { useOnboardingStore } from '@/member';
import { useDeferredLinkStore, usePendingLinkStore } from '@/navigation';
import type { AttributionData, DeepLinkResult, InstallResult } from '@/platform/attribution';
import { incomingLinks } from '@/platform/links';
import { appsFlyer, useSystemStore } from '@/reporting';

import { markUnhandled, navigateTo, replaceWith, report, textOrNothing } from './followLink';

async function reportAttribution(data: AttributionData) {
  const params = extractCampaignParams(data);
  const utm_campaign = params.utm_campaign ?? data.campaign;
  const deepLink = data.deep_link_value;
  await report('deeplink clicked', {
    ...params,
    utm_campaign,
    campaignId: textOrNothing(data.campaignId) ?? '',
    messageId: textOrNothing(data.messageId),
    messageType: textOrNothing(data.messageType),
    interaction: textOrNothing(data.interaction),
    deepLink,
  });
  if (!data.campaign) return;
  await report('campaign details', {
    campaignId: textOrNothing(data.campaignId),
    utm_campaign,
    utm_medium: params.utm_medium,
    utm_source: params.utm_source,
    utm_content: params.utm_content,
    utm_term: textOrNothing(data.term),
    deepLink,
  });
}

/** The link that led to the install waits until the launch decision has room for it. */
async function handleInstallConversionData({ status, data }: InstallResult) {
  if (status !== 'success' || !data?.deep_link_value) return;
  await reportAttribution(data);
  useOnboardingStore.getState().setLandingScreenActioned();
  const href = calculateHref(data.deep_link_value);
  if (href) useDeferredLinkStore.getState().setRoute(href);
}

/** Follows links of the attribution service, and starts that service. */
export function useAppsFlyer() {
  const pathname = usePathname();
  const currentPath = useRef(pathname);
  const launchLink = useRef('');

  useEffect(() => {
    currentPath.current = pathname;
  }, [pathname]);

  useEffect(() => {
    incomingLinks
      .initial()
      .then((link) => (launchLink.current = link ?? ''))
      .catch((error: unknown) => Logger.warn('useAppsFlyer', 'Error fetching initial URL', error));

    function routeToPath(target: string, link: string) {
      const href = calculateHref(target);
      const isWaiting = currentPath.current.includes('+not-found');
      if (!href) {
        if (link && isWaiting) markUnhandled(link);
        return;
      }
      // The member is typing a password: taking them elsewhere would lose it.
      if (useSystemStore.getState().isAuthInProgress) return;
      usePendingLinkStore.getState().setRoute(href);
      if (isWaiting || (link !== '' && link === launchLink.current)) replaceWith(href);
      else navigateTo(href);
      launchLink.current = '';
    }

    async function linkHandler({ deepLinkStatus, data }: DeepLinkResult) {
      if (deepLinkStatus === 'NOT_FOUND' || !data?.deep_link_value) return;
      await reportAttribution(data);
      routeToPath(data.deep_link_value, data.link ?? '');
    }

    appsFlyer.onDeepLink((result) => void linkHandler(result));
    appsFlyer.onInstallConversionData((result) => void handleInstallConversionData(result));
    void appsFlyer.start();
  }, []);
}
