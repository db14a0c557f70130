import { missingSettings, wrongSettings } from './wrongSettings';

const RELEASE = 'cli.js export:embed --platform android --dev false --reset-cache';

const everything = (domain: string) =>
  Object.fromEntries(
    missingSettings({ IDENTITY_DOMAIN: domain }).map((name) => [
      name,
      name.endsWith('_DOMAIN') ? domain : `https://${domain}`,
    ]),
  );
const COMPLETE = { ...everything('id.example.com'), IDENTITY_DOMAIN: 'id.example.com', BUILD_NUMBER: '7' };

it.each<[string, Record<string, string | undefined>, string, RegExp | null]>([
  ['nothing at all means the local services', {}, 'cli.js export', null],
  ['in a release, too, it would', {}, RELEASE, /Missing: IDENTITY_DOMAIN, .*EXPO_PUBLIC_PERKS_ADDRESS/],
  ['and in one for a phone at hand', {}, 'cli.js run:android --variant release', /Missing/],
  ['a key alone', { EXPO_PUBLIC_ANALYTICS_KEY: 'key' }, 'cli.js export', null],
  ['one address alone', { EXPO_PUBLIC_WEB_ADDRESS: 'https://a.example' }, 'cli.js export', /Missing.*IDENTITY_DOMAIN/],
  ['all', COMPLETE, RELEASE, null],
  [
    'open lines',
    { ...COMPLETE, EXPO_PUBLIC_WEB_ADDRESS: 'http://a.example', UPDATES_URL: 'http://b.example' },
    RELEASE,
    /unlike EXPO_PUBLIC_WEB_ADDRESS, UPDATES_URL\./,
  ],
  ['open lines to try something', { ...COMPLETE, EXPO_PUBLIC_WEB_ADDRESS: 'http://a.example' }, 'export:embed', null],
  ['no build number', { ...COMPLETE, BUILD_NUMBER: undefined }, RELEASE, /^BUILD_NUMBER/],
  ['one that is none', { BUILD_NUMBER: 'abc' }, 'cli.js prebuild', /^BUILD_NUMBER/],
  ['an empty one', { BUILD_NUMBER: '' }, 'cli.js prebuild', /^BUILD_NUMBER/],
  ['a slash too many', { ...COMPLETE, EXPO_PUBLIC_WEB_ADDRESS: 'https://a.example/' }, '', /unlike EXPO_PUBLIC_WEB_A/],
  ['an address for a domain', { ...COMPLETE, IDENTITY_DOMAIN: 'https://id.example.com' }, '', /unlike IDENTITY_DOMAIN/],
  ['updates that nobody signs', { UPDATES_URL: 'https://a.example' }, '', /UPDATES_CERTIFICATE/],
  ['no key', { ...COMPLETE, IS_RELEASE: 'yes', ANDROID_KEY_ALIAS: 'a' }, '', /Missing: ANDROID_KEY_FILE, ANDROID_KEYS/],
  ['a key that isn’t there', { ANDROID_KEY_FILE: 'no/key.jks' }, '', /isn’t there: ANDROID_KEY_FILE/],
  ['none for a phone of one’s own', { ...COMPLETE, IS_RELEASE: 'yes', SIGN_WITH_DEBUG_KEY: 'on' }, '', null],
  ['a log', { ...COMPLETE, EXPO_PUBLIC_LOGGING: 'on' }, RELEASE, /LOGGING/],
])('%s', (_, environment, command, complaint) => {
  const wrong = wrongSettings(environment, command).join('\n');
  if (complaint) expect(wrong).toMatch(complaint);
  else expect(wrong).toBe('');
});

it('asks for the settings of one identity provider, and of both before it knows which', () => {
  expect(missingSettings({ IDENTITY_DOMAIN: 'id.example.com' })).toContain('EXPO_PUBLIC_IDENTITY_CLIENT_ID');
  expect(missingSettings({ IDENTITY_DOMAIN: 'id.example.com' })).not.toContain(
    'EXPO_PUBLIC_IDENTITY_STAGING_CLIENT_ID',
  );
  expect(missingSettings({ IDENTITY_DOMAIN: 'id.example.org' })).toContain('EXPO_PUBLIC_IDENTITY_STAGING_CLIENT_ID');
  expect(missingSettings({ IDENTITY_DOMAIN: 'id.example.org' })).not.toContain('EXPO_PUBLIC_IDENTITY_CLIENT_ID');
  expect(missingSettings({})).toEqual(
    expect.arrayContaining(['EXPO_PUBLIC_IDENTITY_CLIENT_ID', 'EXPO_PUBLIC_IDENTITY_STAGING_CLIENT_ID']),
  );
});
