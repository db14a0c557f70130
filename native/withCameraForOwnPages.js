const { AndroidConfig, withStringsXml } = require('expo/config-plugins');

const { isPatched } = require('./patchWebView');

/** Lets web pages inside the app use camera and microphone only if they are of this domain. */
module.exports = (config, webDomain) =>
  withStringsXml(config, (mod) => {
    if (!isPatched()) throw new Error('The web view lacks its patch. Run "npm ci", with the project’s own scripts on.');
    const domain = { $: { name: 'web_domain', translatable: 'false' }, _: webDomain };
    mod.modResults = AndroidConfig.Strings.setStringItem([domain], mod.modResults);
    return mod;
  });
