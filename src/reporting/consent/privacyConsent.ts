import { getLocales } from 'expo-localization';

import { keys } from '@/config';
import { Logger } from '@/logging';
import { type BannerButton, consentPlatform } from '@/platform/consent';
import { type TrackingStatus, trackingPermission } from '@/platform/tracking-permission';

import { userCentricsServiceConsentToPrivacyConsentStatuses } from './consentStatuses';
import { usePrivacyStore } from './privacyStore';

const CATEGORY = 'usercentrics';
const DEFAULT_LANGUAGE = 'en';
const READY_ATTEMPTS = 10;
const READY_PAUSE_MS = 100;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

async function waitForSDKReady(attempt = 1): Promise<void> {
  try {
    await consentPlatform.getStatus();
  } catch (error) {
    if (attempt === READY_ATTEMPTS) throw error;
    await wait(READY_PAUSE_MS);
    await waitForSDKReady(attempt + 1);
  }
}

async function setUp() {
  if (!keys.consentRuleSet) throw new Error('The build names no rule set');
  await consentPlatform.configure({ ruleSetId: keys.consentRuleSet, defaultLanguage: DEFAULT_LANGUAGE });
  await waitForSDKReady();
}

let ready: Promise<void> | undefined;

/** Once for the life of the app; only a failed set-up is tried again. */
const whenReady = () =>
  (ready ??= setUp().catch((error: unknown) => {
    ready = undefined;
    Logger.warn(CATEGORY, 'initialization failed', error);
    throw error;
  }));

const syncDeviceLanguage = () => consentPlatform.changeLanguage(getLocales()[0]?.languageCode ?? DEFAULT_LANGUAGE);

const BUTTON_STYLE = { textColor: '#FFFFFF', backgroundColor: '#1343DE', cornerRadius: 4 };
const BUTTONS: BannerButton[] = [
  { type: 'acceptAll', ...BUTTON_STYLE },
  { type: 'more', ...BUTTON_STYLE },
];

async function requestTrackingPermissions() {
  try {
    return (await trackingPermission.ask()) === 'granted';
  } catch (error) {
    Logger.error('tracking permission', 'requestTrackingPermissions', error);
    return false;
  }
}

/** Says what the member has decided so far, and whether they still have to be asked. */
async function getInitialConsent() {
  const { consents, shouldCollectConsent } = await consentPlatform.getStatus();
  return { consentStatus: userCentricsServiceConsentToPrivacyConsentStatuses(consents), shouldCollectConsent };
}

export const PrivacyConsent = {
  async initialize() {
    await whenReady();
    await syncDeviceLanguage();
    return getInitialConsent();
  },
  /** Asks the member and waits for the answer. */
  async showConsentPrompt() {
    await syncDeviceLanguage();
    return userCentricsServiceConsentToPrivacyConsentStatuses(await consentPlatform.showFirstLayer(BUTTONS));
  },
  /** Asks for the system's permission if nobody has yet; gives the answer only then. */
  async checkPrivacyTracking(): Promise<boolean | undefined> {
    const { setAppTrackingGranted } = usePrivacyStore.getState();
    try {
      const known: TrackingStatus = await trackingPermission.getStatus();
      if (known !== 'undetermined') {
        setAppTrackingGranted(known === 'granted');
        return undefined;
      }
      const isGranted = await requestTrackingPermissions();
      setAppTrackingGranted(isGranted);
      return isGranted;
    } catch (error) {
      Logger.error(CATEGORY, 'checkPrivacyTracking', error);
      return undefined;
    }
  },
};
