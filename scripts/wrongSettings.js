const fs = require('node:fs');
const path = require('node:path');

/** Services that an app may do without. */
const OPTIONAL = ['EXPO_PUBLIC_FIREWALL_ADDRESS', 'EXPO_PUBLIC_MARKETING_ADDRESS'];

/** The identity provider exists twice, and a build has the settings of one. */
const IDENTITY = /_(LOGIN|LOOKUP|IDENTITY)_/;

/** Where builds can lead the app, by the names under which the app reads it. */
const known = fs
  .readFileSync(path.join(__dirname, '../src/config/build.ts'), 'utf8')
  .match(/EXPO_PUBLIC_\w+_(ADDRESS|DOMAIN|CLIENT_ID|AUDIENCE)\b/g);

/** What signs the app, as `native/gradle/signing.gradle` reads it. */
const KEY = ['ANDROID_KEY_FILE', 'ANDROID_KEY_ALIAS', 'ANDROID_KEYSTORE_PASSWORD', 'ANDROID_KEY_PASSWORD'];

/** These name files, as seen from the project's folder. */
const FILES = ['ANDROID_KEY_FILE', 'GOOGLE_SERVICES_FILE', 'UPDATES_CERTIFICATE'];
const isThere = (file) => fs.existsSync(path.resolve(__dirname, '..', file));

/** What a build has to name that names the address of one service. */
function missingSettings(environment) {
  const domain = environment.IDENTITY_DOMAIN;
  const isOfOther = (name) => domain && IDENTITY.test(name) && name.includes('_STAGING_') === domain.endsWith('.com');
  const wanted = known.filter((name) => !OPTIONAL.includes(name) && !isOfOther(name));
  return ['IDENTITY_DOMAIN', ...wanted].filter((name) => !environment[name]);
}

const addresses = known.filter((name) => name.endsWith('_ADDRESS'));
const domains = ['IDENTITY_DOMAIN', 'ATTRIBUTION_DOMAIN', ...known.filter((name) => name.endsWith('_DOMAIN'))];

/** Whether this makes an app for members. Gradle asks for its scripts by the first of these commands. */
const isRelease = (environment, command) =>
  environment.IS_RELEASE === 'yes' ||
  /\bexport:embed .*--dev false\b|\brun:android .*--variant release\b/i.test(command);

/** What is wrong with the variables of a build, in sentences. */
function wrongSettings(environment, command = '') {
  const isForMembers = isRelease(environment, command);
  const namesServices = addresses.some((name) => !OPTIONAL.includes(name) && environment[name]);
  // Otherwise the app would look for the others on the phone itself.
  const missing = isForMembers || namesServices ? missingSettings(environment) : [];
  const slashed = addresses.filter((name) => environment[name]?.endsWith('/'));
  const notBare = domains.filter((name) => environment[name]?.includes('/'));
  const unsigned = environment.IS_RELEASE === 'yes' && environment.SIGN_WITH_DEBUG_KEY !== 'on';
  const missingKey = unsigned ? KEY.filter((name) => !environment[name]) : [];
  const lost = FILES.filter((name) => environment[name] && !isThere(environment[name]));
  const open = [...addresses, 'UPDATES_URL'].filter((name) => !/^(https:\/\/|$)/i.test(environment[name] ?? ''));
  return [
    missing.length > 0 &&
      `A build that names a service names them all, and a release always does. Missing: ${missing.join(', ')}.`,
    missing.some((name) => name === 'IDENTITY_DOMAIN' || IDENTITY.test(name)) &&
      'An IDENTITY_DOMAIN that ends in .com needs the LOGIN, LOOKUP and IDENTITY settings without STAGING in their names; any other needs those with it.',
    slashed.length > 0 && `An address ends without a slash, unlike ${slashed.join(', ')}.`,
    notBare.length > 0 && `A domain is a bare name, such as example.com, unlike ${notBare.join(', ')}.`,
    !/^[1-9]\d*$/.test(environment.BUILD_NUMBER ?? (isForMembers ? '' : '1')) &&
      'BUILD_NUMBER has to be a whole number above 0, and above that of the last release.',
    missingKey.length > 0 &&
      `A release is signed with your key. Missing: ${missingKey.join(', ')}. To try it on a phone of your own, SIGN_WITH_DEBUG_KEY=on does instead.`,
    lost.length > 0 && `These name a file that isn’t there: ${lost.join(', ')}.`,
    environment.UPDATES_URL &&
      !environment.UPDATES_CERTIFICATE &&
      'UPDATES_URL needs UPDATES_CERTIFICATE: unsigned updates are refused.',
    isForMembers && open.length > 0 && `A release calls its services by https:// only, unlike ${open.join(', ')}.`,
    isForMembers &&
      environment.EXPO_PUBLIC_LOGGING === 'on' &&
      'A release prints no log: leave out EXPO_PUBLIC_LOGGING.',
  ].filter(Boolean);
}

module.exports = { missingSettings, wrongSettings };
