import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import { wrongSettings } from './scripts/wrongSettings';

const wrong = wrongSettings(process.env, process.argv.join(' '));
if (wrong.length > 0) throw new Error(wrong.join('\n'));

/**
 * The identity provider's host. One that ends in ".com" is the real one; all others count as staging. Without any, a
 * development build signs in at the local provider.
 */
const identityDomain = process.env.IDENTITY_DOMAIN;

// The workshop shows other pages on the same ground: the gallery, and the bare app that `npm run bench` compares with.
const routes = process.env.QUORVEX_ROUTES ?? 'src/routes';

/** Without it the phone gets no pushes, and Google's analytics no events. */
const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;

/** What the store and the services tell builds apart by. */
const buildNumber = process.env.BUILD_NUMBER ?? '1';

const webDomain = process.env.EXPO_PUBLIC_WEB_DOMAIN ?? 'quorvex.localhost';
const webSite = process.env.EXPO_PUBLIC_WEB_ADDRESS ?? `https://www.${webDomain}`;

/** Whose links open the app: the web site, its landing pages, and the attribution service's links to us. */
const linkHosts = [new URL(webSite).hostname, `get.${webDomain}`, process.env.ATTRIBUTION_DOMAIN];

/** Over-the-air updates are off without an address, and never run unless they are signed. */
function updates(): ExpoConfig['updates'] {
  const url = process.env.UPDATES_URL;
  const codeSigningCertificate = process.env.UPDATES_CERTIFICATE;
  if (!url) return { enabled: false };
  return { url, codeSigningCertificate, codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' } };
}

/**
 * A crash names our files and lines only if their maps are handed in, which needs a token. Builds do it by themselves;
 * after an update over the air it takes `npx sentry-expo-upload-sourcemaps dist`.
 */
const crashReports: ExpoConfig['plugins'] = process.env.SENTRY_AUTH_TOKEN
  ? [['@sentry/react-native/expo', { organization: process.env.SENTRY_ORG, project: process.env.SENTRY_PROJECT }]]
  : [];

/** All under weight 400: the weight lies in the family already, and texts ask for none. */
const font = (fontFamily: string, file: string) => ({
  fontFamily,
  fontDefinitions: [{ path: `./node_modules/@expo-google-fonts/${file}.ttf`, weight: 400 }],
});

const fonts = [
  font('QuorvexWebBook', 'outfit/400Regular/Outfit_400Regular'),
  font('QuorvexWebDemi', 'outfit/600SemiBold/Outfit_600SemiBold'),
  font('QuorvexWebHeavy', 'outfit/800ExtraBold/Outfit_800ExtraBold'),
  font('Inter18pt-Regular', 'inter/400Regular/Inter_400Regular'),
  font('Inter18pt-Medium', 'inter/500Medium/Inter_500Medium'),
  font('Inter18pt-SemiBold', 'inter/600SemiBold/Inter_600SemiBold'),
  font('Inter18pt-Bold', 'inter/700Bold/Inter_700Bold'),
];

const config: ExpoConfig = {
  name: 'Quorvex',
  slug: 'quorvex',
  owner: process.env.EXPO_OWNER,
  version: process.env.APP_VERSION ?? version,
  scheme: 'quorvex',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'org.quorvex.app',
    versionCode: Number(buildNumber),
    // Asked for by packages, for things that the app doesn't do.
    blockedPermissions: [
      'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.VIBRATE',
    ],
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#8CFFAA' },
    intentFilters: [
      // Pages in the system's browser lead back by the package's name. As a `scheme` it would compete with ours.
      { action: 'VIEW', category: ['BROWSABLE', 'DEFAULT'], data: { scheme: 'org.quorvex.app' } },
      // Android asks each host for /.well-known/assetlinks.json, which has to name this app.
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: linkHosts.filter((host) => host !== undefined).map((host) => ({ scheme: 'https', host })),
      },
    ],
    ...(googleServicesFile && { googleServicesFile }),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { root: routes }],
    ['react-native-auth0', { domain: identityDomain ?? 'id.quorvex.localhost' }],
    ['expo-font', { android: { fonts } }],
    ['expo-image-picker', { microphonePermission: false }],
    'expo-localization',
    ['expo-secure-store', { configureAndroidBackup: false }],
    ['expo-notifications', { icon: './assets/notification-icon.png', color: '#8CFFAA' }],
    ['expo-splash-screen', { image: './assets/splash-icon.png', imageWidth: 96, backgroundColor: '#F6F5EE' }],
    '@react-native-firebase/messaging',
    ...(googleServicesFile ? ['@react-native-firebase/app'] : []),
    ...crashReports,
    ['./native', { webDomain }],
  ],
  experiments: { reactCompiler: true },
  updates: updates(),
  // New scripts reach only apps with the native code that they were made for: see fingerprint.config.js.
  runtimeVersion: { policy: 'fingerprint' },
  // What the running app reads: the toolkit hands it neither the plug-ins' options nor, in a browser, the package.
  extra: { applicationId: 'org.quorvex.app', buildNumber, identityDomain },
};

export default config;
