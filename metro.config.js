const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when something of it is first used, not when it's named: a start needs few of them. So what a module
// registers counts from its first use only; what has to be there earlier is called by src/shell/start/startServices.ts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

module.exports = config;
