import { useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import { type CampaignParams, calculateHref, extractCampaignParamsFromUrl, isDeepLink, withoutToken } from '@/links';
import { Logger } from '@/logging';
import { type Navigation } from '@/navigation';
import { incomingLinks } from '@/platform/links';

import { markUnhandled, openScreen } from './openScreen';
import { reportLink } from './reportLink';
import { readInitialLink } from './useInitialDeepLink';

function campaignParamsOf(link: string): CampaignParams {
  try {
    return extractCampaignParamsFromUrl(link);
  } catch (error) {
    Logger.warn('useDeepLink', 'openDeepLink - failed to parse campaign params', { link, error });
    return {};
  }
}

async function reportDeepLink(deepLink: string) {
  const params = campaignParamsOf(deepLink);
  await reportLink('deeplink clicked', { ...params, deepLink });
  const { utm_campaign, utm_medium, utm_source, utm_content, utm_term } = params;
  if (!utm_campaign) return;
  await reportLink('campaign details', { utm_campaign, utm_medium, utm_source, utm_content, utm_term, deepLink });
}

async function openDeepLink(navigation: Navigation, received: string | null, isInitial: boolean) {
  const link = withoutToken(received ?? '');
  if (!isDeepLink(link)) {
    Logger.debug('useDeepLink', 'openDeepLink - not a deep link');
    return;
  }
  await reportDeepLink(link);
  const href = calculateHref(link);
  if (href) openScreen(navigation, href);
  else if (isInitial) markUnhandled(navigation, link);
}

/** Follows links to the app and to our pages: the one that started the app, and those that come while it runs. */
export function useDeepLink() {
  const navigation = useNavigationContainerRef();

  useEffect(() => {
    void readInitialLink().then((link) => openDeepLink(navigation, link, true));
    return incomingLinks.onLink((link) => void openDeepLink(navigation, link, false));
  }, [navigation]);
}
