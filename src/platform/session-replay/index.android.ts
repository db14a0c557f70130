import { needNativePart } from '@/platform/native-part';

import type { SessionReplay } from './types';

async function sdk() {
  needNativePart('RNUxcam');
  return (await import('react-native-ux-cam')).default;
}

const quietly = (call: Promise<void>) => void call.catch(() => {});

export const sessionReplay: SessionReplay = {
  async start(userAppKey) {
    const UXCam = await sdk();
    if (!UXCam.optInOverallStatus()) UXCam.optInOverall();
    UXCam.optIntoVideoRecording();
    const configuration = {
      userAppKey,
      enableAutomaticScreenNameTagging: false,
      enableImprovedScreenCapture: true, // missing from the package's types, but read on the phone
      enableCrashHandling: true,
    };
    UXCam.startWithConfiguration(configuration);
  },
  // A recording that is only stopped begins anew when the app comes back from the background.
  stop: async () => (await sdk()).optOutOverall(),
  tagScreenName: (name) => quietly(sdk().then((UXCam) => UXCam.tagScreenName(name))),
  setUserIdentity: (id) => quietly(sdk().then((UXCam) => UXCam.setUserIdentity(id))),
  occludeSensitiveView: (view) => quietly(sdk().then((UXCam) => UXCam.occludeSensitiveView(view))),
};
