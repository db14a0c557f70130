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

/**
 * What a build has forgotten: once it names the address of one service, it has to name all. Otherwise the app would
 * look for the others on the phone itself.
 */
function missingSettings(environment) {
  const isStaging = !environment.IDENTITY_DOMAIN?.endsWith('.com');
  const wanted = known.filter(
    (name) => !OPTIONAL.includes(name) && (!IDENTITY.test(name) || name.includes('_STAGING_') === isStaging),
  );
  if (!wanted.some((name) => name.endsWith('_ADDRESS') && environment[name])) return [];
  return ['IDENTITY_DOMAIN', ...wanted].filter((name) => !environment[name]);
}

module.exports = { missingSettings };
