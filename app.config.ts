import type { ExpoConfig } from 'expo/config';

/** The identity provider's host. One that ends in ".com" is the real one; all others count as staging. */
const identityDomain = process.env.IDENTITY_DOMAIN ?? 'id.quorvex.localhost';

const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;
const updatesUrl = process.env.UPDATES_URL;

const config: ExpoConfig = {
  name: 'Quorvex',
  slug: 'quorvex',
  owner: process.env.EXPO_OWNER,
  version: '1.0.0',
  scheme: 'quorvex',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  android: {
    package: 'org.quorvex.app',
    versionCode: 1,
    // Tokens must not travel to another phone with a backup.
    allowBackup: false,
    ...(googleServicesFile && { googleServicesFile }),
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-router', { root: 'src/routes' }],
    ['react-native-auth0', { domain: identityDomain }],
    'expo-localization',
    'expo-secure-store',
    'expo-notifications',
    ...(googleServicesFile ? ['@react-native-firebase/app', '@react-native-firebase/messaging'] : []),
  ],
  experiments: { reactCompiler: true },
  updates: updatesUrl ? { url: updatesUrl } : { enabled: false },
  runtimeVersion: { policy: 'appVersion' },
  // What the running app reads: the toolkit hands it neither the plug-ins' options nor, in a browser, the package.
  extra: { applicationId: 'org.quorvex.app', buildNumber: '1', identityDomain },
};

export default config;
