const { withAndroidManifest } = require('expo/config-plugins');

const DRAWING_OVER_OTHER_APPS = 'android.permission.SYSTEM_ALERT_WINDOW';

/** Only the tools of debug builds need this permission. They ask themselves, so it isn't blocked but left out. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    manifest['uses-permission'] = manifest['uses-permission']?.filter(
      ({ $ }) => $['android:name'] !== DRAWING_OVER_OTHER_APPS,
    );
    return mod;
  });
