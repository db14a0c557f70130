import type { ExpoConfig } from 'expo/config';

/** The identity provider's host. One that ends in ".com" is the real one; all others count as staging. */
const identityDomain = process.env.IDENTITY_DOMAIN ?? 'id.quorvex.localhost';

// The workshop shows other pages on the same ground: the gallery, and the bare app that `npm run bench` compares with.
const routes = process.env.QUORVEX_ROUTES ?? 'src/routes';

const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;

/** Over-the-air updates are off without an address, and never run unless they are signed. */
function updates(): ExpoConfig['updates'] {
  const url = process.env.UPDATES_URL;
  const codeSigningCertificate = process.env.UPDATES_CERTIFICATE;
  if (!url) return { enabled: false };
  if (!codeSigningCertificate) throw new Error('UPDATES_URL needs UPDATES_CERTIFICATE: unsigned updates are refused.');
  return { url, codeSigningCertificate, codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' } };
}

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
  version: '1.0.0',
  scheme: 'quorvex',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  platforms: ['android', 'web'],
  android: {
    package: 'org.quorvex.app',
    versionCode: 1,
    // The web verification in the system's browser leads back by the package's name.
    scheme: 'org.quorvex.app',
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#8CFFAA' },
    // Tokens must not travel to another phone with a backup.
    allowBackup: false,
    ...(googleServicesFile && { googleServicesFile }),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-router', { root: routes }],
    ['react-native-auth0', { domain: identityDomain }],
    ['expo-font', { android: { fonts } }],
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
