import { renderHook, waitFor } from '@testing-library/react-native';

import { WEB_DOMAIN, keys } from '@/config';
import { Logger } from '@/logging';
import { cookieManager } from '@/network';
import { consentPlatform } from '@/platform/consent';
import { recorded, steer } from '@/platform/stand-in';
import { restart } from '@/testing/restart';

import { segment } from '../pipeline/segment';
import { collectConsent, initCheckAndCollectConsent } from './consentFlow';
import { CONSENT_TEMPLATE_IDS, defaultConsentStatuses } from './consentStatuses';
import { usePrivacyStore } from './privacyStore';
import { usePrivacyConsent } from './usePrivacyConsent';

const trackEvent = jest.spyOn(segment, 'trackEvent').mockResolvedValue();
const startConsentPlugin = jest.spyOn(segment, 'startConsentPlugin');

const calls = () => recorded.map(({ call }) => call);
/** What our web pages read of the member's choice. */
async function categories() {
  const { 'QX.CookiePreferences': choice } = await cookieManager.get(`https://pages.${WEB_DOMAIN}`);
  expect(Date.parse(choice?.expires ?? '') - Date.now()).toBeGreaterThan(300 * 86_400_000); // or they ask again
  return JSON.parse(decodeURIComponent(choice?.value ?? '')).acceptedCategories;
}
const waitForBanner = () => waitFor(() => expect(calls()).toContain('banner shown'));

beforeEach(() => {
  jest.clearAllMocks();
  recorded.splice(0);
  usePrivacyStore.getState().clear();
  steer({ device: { consent: null, tracking: 'undetermined' } });
});

it('waits for the answer on the first start, whatever the phone’s language, then asks for tracking', async () => {
  const changeLanguage = jest.spyOn(consentPlatform, 'changeLanguage').mockRejectedValue(new Error('no such language'));
  const { result, rerender } = renderHook(usePrivacyConsent, { initialProps: { isUserReady: false } });
  expect(recorded).toEqual([]);
  rerender({ isUserReady: true });
  await waitForBanner();
  expect(startConsentPlugin).not.toHaveBeenCalled();
  expect(result.current.hasConsentCompleted).toBe(false);

  steer({ device: { consent: true } });
  await waitFor(() => expect(result.current.hasConsentCompleted).toBe(true));
  const { consentStatuses, appTrackingGranted } = usePrivacyStore.getState();
  expect(Object.values(consentStatuses)).toEqual(Array(10).fill(true));
  expect(appTrackingGranted).toBe(true);
  expect(await categories()).toEqual(['Functional', 'Performance', 'Targeting']);
  expect(trackEvent.mock.calls.map(([event]) => [event.eventName, event.attStatus])).toEqual([
    ['ATT Prompt Shown', undefined],
    ['ATT Status Selected', 'granted'],
  ]);
  changeLanguage.mockRestore();
});

it('takes over what was decided before, and one refusal closes the web pages to all', async () => {
  steer({ device: { consent: { [CONSENT_TEMPLATE_IDS.segment]: true }, tracking: 'denied' } });
  await initCheckAndCollectConsent();
  expect(usePrivacyStore.getState().consentStatuses).toEqual({ ...defaultConsentStatuses, segment: true });
  expect(await categories()).toEqual([]);
  expect(usePrivacyStore.getState().appTrackingGranted).toBe(false);
  expect(calls()).not.toContain('banner shown');
  expect(trackEvent).not.toHaveBeenCalled();
});

it('goes on with the last start’s decisions when the platform fails, and asks again in the settings', async () => {
  usePrivacyStore.getState().setConsentStatuses({ ...defaultConsentStatuses, uxCam: true });
  usePrivacyStore.getState().setAppTrackingGranted(false);
  await restart(usePrivacyStore);
  expect(usePrivacyStore.getState().appTrackingGranted).toBe(false);
  const getStatus = jest.spyOn(consentPlatform, 'getStatus').mockRejectedValue(new Error('offline'));
  await initCheckAndCollectConsent();
  getStatus.mockRestore();
  expect(usePrivacyStore.getState().consentStatuses.uxCam).toBe(true);
  expect(startConsentPlugin).toHaveBeenCalledTimes(1);

  jest.spyOn(consentPlatform, 'showFirstLayer').mockRejectedValueOnce(new Error('offline'));
  await collectConsent();
  expect(usePrivacyStore.getState().consentStatuses.uxCam).toBe(true);

  const asked = [collectConsent(), collectConsent()]; // an impatient second press
  await waitForBanner();
  steer({ device: { consent: false } });
  await Promise.all(asked);
  expect(calls().filter((call) => call === 'banner shown')).toHaveLength(1);
  expect(usePrivacyStore.getState().consentStatuses).toEqual(defaultConsentStatuses);
});

it('a build without the platform keeps what was said before, goes on, and reports no error', async () => {
  usePrivacyStore.getState().setConsentStatuses({ ...defaultConsentStatuses, uxCam: true });
  jest.replaceProperty(keys, 'consentRuleSet', undefined);
  const error = jest.spyOn(Logger, 'error');
  steer({ device: { tracking: 'granted' } });
  await initCheckAndCollectConsent();
  expect(error).not.toHaveBeenCalled();
  expect(usePrivacyStore.getState()).toMatchObject({ consentStatuses: { uxCam: true }, appTrackingGranted: true });
  expect(startConsentPlugin).toHaveBeenCalledTimes(1);
  jest.restoreAllMocks();
});
