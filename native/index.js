const { withPlugins } = require('expo/config-plugins');

/** What the Android project needs beside that which the packages bring themselves. */
module.exports = (config, { webDomain }) =>
  withPlugins(config, [
    require('./withGradle'),
    require('./withOwnSources'),
    require('./withNoBackup'),
    require('./withFewPermissions'),
    require('./withPushService'),
    require('./withLinks'),
    [require('./withCameraForOwnPages'), webDomain],
  ]);
