const fs = require('node:fs');
const os = require('node:os');
const path = require('node:path');

/** Where Android Studio puts the SDK, in the home folder. */
const USUAL = {
  darwin: ['Library/Android/sdk'],
  linux: ['Android/Sdk', 'Android/sdk'],
  win32: ['AppData/Local/Android/Sdk'],
};

const usual = (USUAL[process.platform] ?? []).map((folder) => path.join(os.homedir(), folder));

/** The folder of the Android SDK, if there is one. */
const sdk = [process.env.ANDROID_HOME, process.env.ANDROID_SDK_ROOT, ...usual].find(
  (folder) => folder && fs.existsSync(folder),
);

module.exports = {
  hasSdk: sdk !== undefined,
  NO_SDK: 'The Android SDK isn’t there. Install Android Studio, or set ANDROID_HOME to the SDK’s folder.',
  /** The tool that talks to phones. */
  adb: sdk ? path.join(sdk, 'platform-tools', 'adb') : 'adb',
  /** What Gradle has to know; Android Studio itself tells no other program. */
  sdkEnvironment: sdk ? { ANDROID_HOME: sdk } : {},
};
