import type { ExpoConfig } from 'expo/config';

/** The identity provider's host. One that ends in ".com" is the real one; all others count as staging. */
const identityDomain = process.env.IDENTITY_DOMAIN ?? 'id.quorvex.localhost';

const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;

/** Over-the-air updates are off without an address, and never run unless they are signed. */
function updates(): ExpoConfig['updates'] {
  const { UPDATES_URL: url, UPDATES_CERTIFICATE: codeSigningCertificate } = process.env;
  if (!url) return { enabled: false };
  if (!codeSigningCertificate) throw new Error('UPDATES_URL needs UPDATES_CERTIFICATE: unsigned updates are refused.');
  return { url, codeSigningCertificate, codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' } };
}

const config: ExpoConfig = {
  name: 'Quorvex',
  slug: 'quorvex',
  owner: process.env.EXPO_OWNER,
  version: '1.0.0',
  scheme: 'quorvex',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'org.quorvex.app',
    versionCode: 1,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#8CFFAA' },
    // Tokens must not travel to another phone with a backup.
    allowBackup: false,
    ...(googleServicesFile && { googleServicesFile }),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { root: 'src/routes' }],
    ['react-native-auth0', { domain: identityDomain }],
    'expo-localization',
    'expo-secure-store',
    ['expo-notifications', { icon: './assets/notification-icon.png', color: '#8CFFAA' }],
    ['expo-splash-screen', { image: './assets/splash-icon.png', imageWidth: 96, backgroundColor: '#F6F5EE' }],
    ...(googleServicesFile ? ['@react-native-firebase/app', '@react-native-firebase/messaging'] : []),
  ],
  experiments: { reactCompiler: true },
  updates: updates(),
  runtimeVersion: { policy: 'appVersion' },
  // What the running app reads: the toolkit hands it neither the plug-ins' options nor, in a browser, the package.
  extra: { applicationId: 'org.quorvex.app', buildNumber: '1', identityDomain },
};

export default config;
