import { isUxCamEnabled, keys } from '@/config';
import { Logger } from '@/logging';
import { sessionReplay } from '@/platform/session-replay';

import { usePrivacyStore } from '../consent/privacyStore';

const CATEGORY = 'UxCam';

const isOn = isUxCamEnabled && Boolean(keys.sessionReplay);

/** The start-up has asked for a recording; whether one runs is the member's decision. */
let isWanted = false;

const isGranted = () => usePrivacyStore.getState().consentStatuses.uxCam;

async function initialize() {
  if (!isOn || !keys.sessionReplay) return Logger.info(CATEGORY, 'Disabled', { isUxCamEnabled });
  isWanted = true;
  if (!isGranted()) return Logger.info(CATEGORY, 'Consent is not granted');
  Logger.info(CATEGORY, 'Is enabled');
  try {
    await sessionReplay.start(keys.sessionReplay);
    Logger.info(CATEGORY, 'Initialized');
  } catch (error) {
    Logger.error(CATEGORY, 'Failed to initialize UxCam', error);
  }
}

usePrivacyStore.subscribe(
  ({ consentStatuses }) => consentStatuses.uxCam,
  (isAllowed) => {
    if (!isWanted) return;
    if (isAllowed) void initialize();
    else sessionReplay.stop().catch((error: unknown) => Logger.error(CATEGORY, 'Failed to stop UxCam', error));
  },
);

const tagScreenName = (name: string) => {
  if (isOn) sessionReplay.tagScreenName(name);
};

/** Records how the app is used, with the member's consent. */
export const uxCam = {
  ScreenName: { WebView: 'WebView Screen' },
  initialize,
  tagScreenName,
  tagScreen: tagScreenName,
  setUserIdentity(id: string) {
    if (isOn) sessionReplay.setUserIdentity(id);
  },
  /** Takes the reference to a view, which then stays out of the recording. */
  occludeSensitiveView(view: unknown) {
    if (isOn) sessionReplay.occludeSensitiveView(view);
  },
};
