const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const RULES = {
  'android:allowBackup': 'false',
  'android:fullBackupContent': '@xml/no_backup',
  'android:dataExtractionRules': '@xml/no_data_extraction',
};

/** A member's tokens must not travel to another phone. Packages bring rules of their own, which these replace. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    Object.assign(application.$, RULES, { 'tools:replace': Object.keys(RULES).join() });
    return mod;
  });
