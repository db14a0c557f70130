import { getLocales } from 'expo-localization';

import { keys } from '@/config';
import { Logger } from '@/logging';
import { type BannerButton, consentPlatform } from '@/platform/consent';
import { type TrackingStatus, trackingPermission } from '@/platform/tracking-permission';

import { type ConsentStatuses, userCentricsServiceConsentToPrivacyConsentStatuses } from './consentStatuses';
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

/** The platform refuses a language that its rules aren't written in; it then asks in the one that it has. */
async function syncDeviceLanguage() {
  try {
    await consentPlatform.changeLanguage(getLocales()[0]?.languageCode ?? DEFAULT_LANGUAGE);
  } catch (error) {
    Logger.warn(CATEGORY, 'changeLanguage', error);
  }
}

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

/** A question that can't be seen yet: the platform, or the question's language, may have to come over the network. */
let coming: Promise<ConsentStatuses> | undefined;

async function askMember() {
  try {
    await whenReady(); // the app may have started without a network
    await syncDeviceLanguage();
  } finally {
    coming = undefined; // from here on it covers whatever the member could press to ask for it
  }
  return userCentricsServiceConsentToPrivacyConsentStatuses(await consentPlatform.showFirstLayer(BUTTONS));
}

export const PrivacyConsent = {
  async initialize() {
    await whenReady();
    await syncDeviceLanguage();
    return getInitialConsent();
  },
  /** Asks the member and waits for the answer. Whoever presses again meanwhile gets the same question. */
  showConsentPrompt: () => (coming ??= askMember()),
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
