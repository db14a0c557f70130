import { router } from 'expo-router';
import { useEffect, useRef } from 'react';

import { WALLET_BASE_URL } from '@/config';
import { useGetPartner, useGetPayloadCMSCustomEndpoint } from '@/data';
import { openOutside } from '@/links';
import { Logger } from '@/logging';
import { useAuthStore } from '@/member';
import { track } from '@/reporting';

import { APPLE_PAY_STATE, ApplePay } from './ApplePay';

const BETWEEN_LOOKS_MS = 1000;

/** The brand to which reports count the campaign. */
export const useWalletPartner = () => useGetPartner({ partnerId: 'applepay' });

interface ApplePayCampaignSettings {
  /** By which the wallet's provider knows the campaign. */
  campaignId?: string;
}

const selectCampaignId = ({ campaignId }: ApplePayCampaignSettings) => campaignId;

/** Identifier of the region's campaign, if it has one. */
export function useApplePayCampaign() {
  const regionCode = useAuthStore((state) => state.userRegion);
  return useGetPayloadCMSCustomEndpoint({
    endpoint: '/api/globals/apple-pay-campaign-settings/{regionCode}',
    params: { path: { regionCode } },
    select: selectCampaignId,
    enabled: Boolean(regionCode),
  });
}

/** This phone's wallet can't take the card, so the page tells where to go on. */
const validateAndLaunchApplePay = () => router.replace('/self-hosted/apple-pay/android');

/** Takes the member to the set-up of their wallet, and looks for its end for as long as the calling screen is there. */
export function useApplePayInvoker() {
  const { data: campaignId } = useApplePayCampaign();
  const { data: partner } = useWalletPartner();
  const watch = useRef<ReturnType<typeof setInterval>>(undefined);
  useEffect(() => () => clearInterval(watch.current), []);

  async function look() {
    const running = watch.current;
    const state = await ApplePay.canMakePayments();
    if (state !== APPLE_PAY_STATE.INELIGIBLE || watch.current !== running) return;
    clearInterval(running);
    watch.current = undefined;
    ApplePay.confirmApplePayCompletion().catch((error: unknown) =>
      Logger.error('applePay', 'The marketing platform was not told', error),
    );
    void track('Flow Completed', { eventName: 'Flow Completed', eventCategory: 'partner', partnerId: partner?.id });
    router.replace('/self-hosted/apple-pay/success');
  }

  return {
    validateAndLaunchApplePay,
    launchAndMonitorApplePay() {
      if (!campaignId) return Logger.error('applePay', 'No apple pay campaign ID found');
      openOutside(`${WALLET_BASE_URL}/setup?cid=${encodeURIComponent(campaignId)}`);
      clearInterval(watch.current);
      watch.current = setInterval(() => void look(), BETWEEN_LOOKS_MS);
    },
  };
}
