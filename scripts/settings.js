const { root } = require('./install');

/** What a build writes into the code beside our files, as one text: addresses, keys, and the app's configuration. */
function settings() {
  const { getConfig } = require('expo/config'); // not there before the first install
  const { exp } = getConfig(root, { isPublicConfig: true, skipSDKVersionRequirement: true });
  const variables = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  return JSON.stringify([variables.sort(), exp]);
}

module.exports = { settings };
