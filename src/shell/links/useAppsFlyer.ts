import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { calculateHref, extractCampaignParams, withoutToken } from '@/links';
import { Logger } from '@/logging';
import { useOnboardingStore } from '@/member';
import { useDeferredLinkStore, usePendingLinkStore } from '@/navigation';
import type { AttributionData, DeepLinkResult, InstallResult } from '@/platform/attribution';
import { appsFlyer, useSystemStore } from '@/reporting';

import { leaveWaiting, markUnhandled, openScreen, openScreenInstead } from './openScreen';
import { reportLink } from './reportLink';
import { readInitialLink } from './useInitialDeepLink';

const textOrNothing = (value: unknown) => (value === undefined || value === null ? undefined : String(value));

/** Anybody can make such a link, and a sign-in in it is theirs. */
const placeOf = ({ deep_link_value: place }: AttributionData) => place && withoutToken(place);

async function reportAttribution(data: AttributionData) {
  const params = extractCampaignParams(data);
  const utm_campaign = params.utm_campaign ?? data.campaign;
  const campaignId = textOrNothing(data.campaignId);
  const deepLink = placeOf(data);
  await reportLink('deeplink clicked', {
    ...params,
    utm_campaign,
    campaignId: campaignId ?? '',
    messageId: textOrNothing(data.messageId),
    messageType: textOrNothing(data.messageType),
    interaction: textOrNothing(data.interaction),
    deepLink,
  });
  if (!data.campaign) return;
  const { utm_medium, utm_source, utm_content } = params;
  const utm_term = textOrNothing(data.term);
  await reportLink('campaign details', {
    campaignId,
    utm_campaign,
    utm_medium,
    utm_source,
    utm_content,
    utm_term,
    deepLink,
  });
}

/** The service tells at every start what led to the install. The phone's package writes yes and no as texts. */
const isLaterStart = ({ is_first_launch }: AttributionData) => String(is_first_launch) === 'false';

/** The link that led to the install waits until the launch decision has room for it. */
async function keepInstallLink({ status, data }: InstallResult) {
  if (status !== 'success' || !data?.deep_link_value || isLaterStart(data)) {
    Logger.debug('useAppsFlyer', 'handleInstallConversionData - failure');
    return;
  }
  await reportAttribution(data);
  useOnboardingStore.getState().setLandingScreenActioned();
  const href = calculateHref(placeOf(data));
  if (href) useDeferredLinkStore.getState().setRoute(href);
}

/** Follows links of the attribution service, and starts that service. */
export function useAppsFlyer() {
  const navigation = useNavigationContainerRef();

  useEffect(() => {
    let launchLink: string | null = null;
    void readInitialLink().then((link) => (launchLink = link));

    async function followLink({ deepLinkStatus, data }: DeepLinkResult) {
      if (deepLinkStatus === 'NOT_FOUND' || !data?.deep_link_value) {
        Logger.debug('useAppsFlyer', 'linkHandler - NOT_FOUND');
        return;
      }
      await reportAttribution(data);
      const href = calculateHref(placeOf(data));
      if (!href) {
        if (data.link) markUnhandled(navigation, withoutToken(data.link));
        return;
      }
      if (useSystemStore.getState().isAuthInProgress) {
        leaveWaiting(navigation); // the member is typing a password, which they would lose elsewhere
        return;
      }
      usePendingLinkStore.getState().setRoute(href);
      // A launch link on our own domain was followed as an address before.
      if (launchLink && data.link === launchLink) openScreenInstead(navigation, href);
      else openScreen(navigation, href);
      launchLink = null;
    }

    const stopListening = [
      appsFlyer.onDeepLink((result) => void followLink(result)),
      appsFlyer.onInstallConversionData((result) => void keepInstallLink(result)),
    ];
    void appsFlyer.start();
    return () => stopListening.forEach((stop) => stop());
  }, [navigation]);
}
