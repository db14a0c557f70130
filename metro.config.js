const { getSentryExpoConfig } = require('@sentry/react-native/metro');

const { settings } = require('./scripts/settings');

// Marks each bundle and its source map alike, so that a crash report finds our files and lines.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, injectReleaseForWeb: false });

// A module runs when something of it is first used, not when it's named: a start needs few of them. So what a module
// registers counts from its first use only; what has to be there earlier is called by src/shell/start/startServices.ts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

config.resolver.assetExts.push('wasm'); // the browser's canvas

// Packages that others ask for in two forms would be in the app twice.
const asOneForm = (file) =>
  file.replace(/([\\/]zod[\\/].*)\.cjs$/, '$1.js').replace(/([\\/]@sentry[\\/]core[\\/]build[\\/])cjs/, '$1esm');

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  // What zod says of faults, in fifty languages. Members never see it.
  if (name === '../locales/index.js' && /[\\/]zod[\\/]/.test(context.originModulePath)) return { type: 'empty' };
  const found = resolveRequest(context, name, platform);
  return found.type === 'sourceFile' ? { ...found, filePath: asOneForm(found.filePath) } : found;
};

// The cache looks at files only: without this, a build would carry the addresses and keys of the one before it.
config.cacheVersion = settings();

module.exports = config;
