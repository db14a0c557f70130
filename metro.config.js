const { getSentryExpoConfig } = require('@sentry/react-native/metro');

const { settings } = require('./scripts/settings');

// Marks each bundle and its source map alike, so that a crash report finds our files and lines.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, injectReleaseForWeb: false });

// A module runs when something of it is first used, not when it's named: a start needs few of them. So what a module
// registers counts from its first use only; what has to be there earlier is called by src/shell/start/startServices.ts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

config.resolver.assetExts.push('wasm'); // the browser's canvas

// The chat's kit asks for zod in its other form, which would put all of it into the app a second time.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (...request) => {
  const found = resolveRequest(...request);
  const isSecondZod = /[\\/]zod[\\/].*\.cjs$/.test(found.filePath);
  return isSecondZod ? { ...found, filePath: found.filePath.replace(/cjs$/, 'js') } : found;
};

// The cache looks at files only: without this, a build would carry the addresses and keys of the one before it.
config.cacheVersion = settings();

module.exports = config;
