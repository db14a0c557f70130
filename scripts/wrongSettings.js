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

/** What a build has to name that names the address of one service. */
function missingSettings(environment) {
  const isStaging = !environment.IDENTITY_DOMAIN?.endsWith('.com');
  const wanted = known.filter(
    (name) => !OPTIONAL.includes(name) && (!IDENTITY.test(name) || name.includes('_STAGING_') === isStaging),
  );
  return ['IDENTITY_DOMAIN', ...wanted].filter((name) => !environment[name]);
}

const addresses = known.filter((name) => name.endsWith('_ADDRESS'));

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
  const open = [...addresses, 'UPDATES_URL'].filter((name) => !/^(https:\/\/|$)/i.test(environment[name] ?? ''));
  return [
    missing.length > 0 &&
      `A build that names a service names them all, and a release always does. Missing: ${missing.join(', ')}.`,
    isForMembers && open.length > 0 && `A release calls its services by https:// only, unlike ${open.join(', ')}.`,
    isForMembers &&
      environment.EXPO_PUBLIC_LOGGING === 'on' &&
      'A release prints no log: leave out EXPO_PUBLIC_LOGGING.',
  ].filter(Boolean);
}

module.exports = { missingSettings, wrongSettings };
