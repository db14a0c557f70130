import type { Href } from 'expo-router';

import { ApplePay, useApplePayCampaign } from '@/features/wallet';

import { LinkButtons, hiddenPerk } from '../LinkButtons';
import { DebugGroup, DebugItem, DebugTitle, SecondaryButton } from '../pieces';
import { tell } from '../tell';

const walletPage = (slug: string): Href => ({
  pathname: '/self-hosted/[collection]/[slug]',
  params: { collection: 'apple-pay', slug },
});

const LINKS: Record<string, Href> = {
  'Apple Pay Hidden perk': hiddenPerk('applepay'),
  'Apple Pay Landing': walletPage('landing'),
  'Apple Pay Action': walletPage('action'),
  'Apple Pay Ineligible (Android)': walletPage('android'),
  'Apple Pay Ineligible': walletPage('ineligible'),
  'Apple Pay Ineligible (Unknown)': walletPage('unknown'),
  'Apple Pay Success': walletPage('success'),
};

async function tellWalletState() {
  const eligible = await ApplePay.canMakePayments();
  tell('Can make payments', JSON.stringify({ eligible }, null, 2));
}

export function ApplePaySection() {
  const { data: campaignId } = useApplePayCampaign();
  return (
    <>
      <DebugTitle>ApplePay</DebugTitle>
      <DebugGroup heading="Info">
        <DebugItem label="Campaign Id" value={campaignId} />
      </DebugGroup>
      <DebugGroup heading="Debugging tools">
        <SecondaryButton text="Can Apple Pay make payments?" onPress={() => void tellWalletState()} />
      </DebugGroup>
      <DebugGroup heading="Useful links">
        <LinkButtons links={LINKS} />
      </DebugGroup>
    </>
  );
}
