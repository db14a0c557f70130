import { useEffect } from 'react';

import { type CampaignParams, calculateHref, extractCampaignParamsFromUrl, isDeepLink } from '@/links';
import { Logger } from '@/logging';
import { incomingLinks } from '@/platform/links';

import { useInitialDeepLink } from '../launch/useInitialDeepLink';
import { markUnhandled, navigateTo, replaceWith, report } from './followLink';

function campaignParamsOf(link: string): CampaignParams {
  try {
    return extractCampaignParamsFromUrl(link);
  } catch (error) {
    Logger.warn('useDeepLink', 'openDeepLink - failed to parse campaign params', { link, error });
    return {};
  }
}

export async function openDeepLink(link: string, isInitial: boolean) {
  if (!isDeepLink(link)) return;
  const params = campaignParamsOf(link);
  await report('deeplink clicked', { ...params, deepLink: link });
  if (params.utm_campaign) {
    const { utm_campaign, utm_medium, utm_source, utm_content, utm_term } = params;
    const details = { utm_campaign, utm_medium, utm_source, utm_content, utm_term };
    await report('campaign details', { ...details, deepLink: link });
  }
  const href = calculateHref(link);
  if (href && isInitial) replaceWith(href);
  else if (href) navigateTo(href, { withAnchor: true });
  else if (isInitial) markUnhandled(link);
}

/** Follows the link that started the app, and those that arrive while it runs. */
export function useDeepLink() {
  const initialLink = useInitialDeepLink();

  useEffect(() => {
    if (initialLink) void openDeepLink(initialLink, true);
  }, [initialLink]);

  useEffect(() => incomingLinks.onLink((link) => void openDeepLink(link, false)), []);
}
