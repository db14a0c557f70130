import type { View } from 'react-native';

import { isUxCamEnabled, keys } from '@/config';
import { Logger } from '@/logging';
import { sessionReplay } from '@/platform/session-replay';

import { getConsentStatus, onConsentChange } from '../consent/serviceConsent';
import { quietly } from '../quietly';

const CATEGORY = 'UxCam';

const isOn = isUxCamEnabled && Boolean(keys.sessionReplay);

/** Views on the screen that no recording may show. Each is told of them when it begins. */
const hidden = new Set<unknown>();

async function record() {
  if (!keys.sessionReplay) return;
  if (!getConsentStatus('uxCam')) return Logger.info(CATEGORY, 'Consent is not granted');
  Logger.info(CATEGORY, 'Is enabled');
  try {
    await sessionReplay.start(keys.sessionReplay);
    hidden.forEach(sessionReplay.occludeSensitiveView);
    Logger.info(CATEGORY, 'Initialized');
  } catch (error) {
    Logger.error(CATEGORY, 'Failed to initialize UxCam', error);
  }
}

let isWanted = false;

/** The start-up asks for a recording; whether one runs is the member's decision from here on. */
async function initialize() {
  if (!isOn) return Logger.info(CATEGORY, 'Disabled', { isUxCamEnabled });
  if (!isWanted) {
    isWanted = true;
    onConsentChange('uxCam', (isAllowed) => void (isAllowed ? record() : quietly(CATEGORY, sessionReplay.stop)));
  }
  await record();
}

const tellWhenOn = (call: () => void) => {
  if (isOn) void quietly(CATEGORY, call);
};

const tagScreenName = (name: string) => tellWhenOn(() => sessionReplay.tagScreenName(name));

/** Records how the app is used, with the member's consent. */
export const uxCam = {
  ScreenName: { WebView: 'WebView Screen' },
  initialize,
  tagScreenName,
  tagScreen: tagScreenName,
  /** The empty text stands for nobody. */
  setUserIdentity: (id: string) => tellWhenOn(() => sessionReplay.setUserIdentity(id)),
  /** Takes the reference to a view, which then stays out of the recording. */
  occludeSensitiveView: (view: unknown) => tellWhenOn(() => sessionReplay.occludeSensitiveView(view)),
};

function hide(view: View | null) {
  if (!view) return undefined;
  hidden.add(view);
  if (getConsentStatus('uxCam')) uxCam.occludeSensitiveView(view);
  return () => void hidden.delete(view);
}

/** Spread it on a box around what only the member may see. The service overlooks what isn't a view itself. */
export const unrecorded = { ref: hide, collapsable: false } as const;
