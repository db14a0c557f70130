import { keys } from '@/config';
import { Logger } from '@/logging';

import { track } from '../events/track';
import { segment } from '../pipeline/segment';
import { PrivacyConsent } from './privacyConsent';
import { usePrivacyStore } from './privacyStore';

/** Asks the member what they allow. When that fails, what they said before stays. */
export async function collectConsent() {
  try {
    const statuses = await PrivacyConsent.showConsentPrompt();
    usePrivacyStore.getState().setConsentStatuses(statuses);
  } catch {
    // The banner can't be shown: without an answer nothing new is allowed.
  }
}

async function settleConsent() {
  if (!keys.consentRuleSet) return; // without the platform, what the member has said before holds
  try {
    const { consentStatus, shouldCollectConsent } = await PrivacyConsent.initialize();
    if (shouldCollectConsent) await collectConsent();
    else usePrivacyStore.getState().setConsentStatuses(consentStatus);
  } catch (error) {
    Logger.error('usePrivacyContent', 'initialize', error);
  }
}

/** The start-up's questions of privacy, one after the other. Never fails, but waits for the member. */
export async function initCheckAndCollectConsent() {
  await settleConsent();
  segment.startConsentPlugin();

  const isTrackingGranted = await PrivacyConsent.checkPrivacyTracking();
  if (isTrackingGranted === undefined) return;
  void track('ATT Prompt Shown', {});
  void track('ATT Status Selected', { attStatus: isTrackingGranted ? 'granted' : 'denied' });
}
