import { useEffect, useState } from 'react';

import { GO_ON_WITHOUT_MS } from '@/config';
import { stageOf, stageOfPage, useGetPayloadCMS, useGetPayloadCMSCustomEndpoint } from '@/data';
import { useIsSignedIn } from '@/identity';
import { useAuthStore, useFlag } from '@/member';
import { useCampaignRedirectOverrideStore, useCampaignStore } from '@/navigation';

import type { LaunchFlowResult } from './decideAction';

/** Which campaign page a region shows at launch. */
export interface CampaignSettings {
  name?: string;
  startDate?: string | null;
  endDate?: string | null;
  /** Shown to visitors who aren't signed in, too. */
  redirectAnonHomepage?: boolean;
}

interface CampaignPage {
  name: string;
  config?: { dateSettings?: Pick<CampaignSettings, 'startDate' | 'endDate'> };
}

/** Name of the campaign page that applies now to this visitor. */
export function campaignNow(settings: CampaignSettings | null | undefined, isSignedIn: boolean) {
  if (!settings || !(settings.redirectAnonHomepage === true || isSignedIn)) return undefined;
  const { name, startDate, endDate } = settings;
  if (!startDate || !endDate) return name || undefined;
  const now = Date.now();
  return Date.parse(startDate) <= now && now <= Date.parse(endDate) ? name || undefined : undefined;
}

const settingsOfPage = (page: CampaignPage | undefined): CampaignSettings | undefined =>
  page && { name: page.name, ...page.config?.dateSettings, redirectAnonHomepage: true };

/** Null until it's clear whether a link came with the start. */
function useHasDeepLink() {
  const hasBeenHandled = useCampaignStore((state) => state.hasDeepLinkBeenHandled);
  const [isWaitOver, setIsWaitOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsWaitOver(true), GO_ON_WITHOUT_MS.launchLink);
    return () => clearTimeout(timer);
  }, []);
  if (hasBeenHandled) return true;
  return isWaitOver ? false : null;
}

export function useCampaignRedirect(): LaunchFlowResult<string> {
  'use no memo'; // a campaign begins and ends while nothing else changes
  const isFlowOn = useFlag('campaign-redirect', false, { track: true });
  const override = useCampaignRedirectOverrideStore((state) => state.overriddenCampaignName);
  const isSignedIn = useIsSignedIn();
  const regionCode = useAuthStore((state) => state.userRegion);
  const hasDeepLink = useHasDeepLink();

  const page = useGetPayloadCMS<{ docs: CampaignPage[] }>({
    collectionSlug: 'campaignPages',
    params: { where: { name: { equals: override } }, limit: 1 },
    enabled: isFlowOn && Boolean(override),
  });
  const landing = useGetPayloadCMSCustomEndpoint<CampaignSettings>({
    endpoint: '/api/globals/campaignSettings/{regionCode}/landing',
    params: { path: { regionCode } },
    enabled: isFlowOn && !override,
  });

  const isLoading = [stageOfPage(page), stageOf(landing)].includes('loading');
  if (isLoading || hasDeepLink === null) return { isLoading: true };
  const settings = override ? settingsOfPage(page.data?.docs[0]) : landing.data;
  const name = isFlowOn ? campaignNow(settings, isSignedIn) : undefined;
  if (hasDeepLink || !name) return { isLoading: false };
  return { isLoading: false, action: 'campaign-flow', url: `/(main)/campaigns/${encodeURIComponent(name)}` };
}
