import { useEffect } from 'react';

import { extractCampaignParams } from '@/links';
import { Logger } from '@/logging';
import type { OpenedPush } from '@/platform/marketing';

import { track } from '../events/track';
import { Exponea } from './exponea';
import { useSystemStore } from './systemStore';

const CATEGORY = 'exponeaNotifications';

/** The link isn't followed here: the platform hands it to the system, and it comes back as an incoming link. */
function report({ action, url, additionalData = {} }: OpenedPush) {
  if (action === 'app') return Logger.debug(CATEGORY, 'Received App push notification');
  if (action === 'web') return Logger.debug(CATEGORY, 'Received Web push notification');
  Logger.debug(CATEGORY, 'Received deep-link push notification', { url });
  if (!url) return;

  const text = (field: string) => (additionalData[field] == null ? undefined : String(additionalData[field]));
  const campaign = extractCampaignParams(additionalData);
  void track('push notification clicked', {
    ...campaign,
    utm_campaign: campaign.utm_campaign ?? text('campaign'),
    campaignId: text('campaignId'),
    messageId: text('messageId'),
    messageType: text('messageType'),
    interaction: text('interaction'),
    deepLink: url,
  });
}

/** Reports the pushes that the member opens. Mounted once. */
export function useExponeaNotifications() {
  const isConfigured = useSystemStore((state) => state.isExponeaConfigured);
  useEffect(() => (isConfigured ? Exponea.setPushOpenedListener(report) : undefined), [isConfigured]);
}
