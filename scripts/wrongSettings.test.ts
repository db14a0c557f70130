import { missingSettings, wrongSettings } from './wrongSettings';

const RELEASE = 'cli.js export:embed --platform android --dev false --reset-cache';

const everything = (domain: string) =>
  Object.fromEntries(
    [...missingSettings({ IDENTITY_DOMAIN: domain }), 'IDENTITY_DOMAIN'].map((name) => [name, `https://${domain}`]),
  );
const COMPLETE = { ...everything('id.example.com'), IDENTITY_DOMAIN: 'id.example.com' };

it.each<[string, Record<string, string>, string, RegExp | null]>([
  ['nothing at all means the local services', {}, 'cli.js export', null],
  ['in a release, too, it would', {}, RELEASE, /Missing: IDENTITY_DOMAIN, .*EXPO_PUBLIC_PERKS_ADDRESS/],
  ['and in one for a phone at hand', {}, 'cli.js run:android --variant release', /Missing/],
  ['a key alone', { EXPO_PUBLIC_ANALYTICS_KEY: 'key' }, 'cli.js export', null],
  ['one address alone', { EXPO_PUBLIC_WEB_ADDRESS: 'https://a.example' }, 'cli.js export', /Missing.*IDENTITY_STAGING/],
  ['all', COMPLETE, RELEASE, null],
  [
    'open lines',
    { ...COMPLETE, EXPO_PUBLIC_WEB_ADDRESS: 'http://a.example', UPDATES_URL: 'http://b.example' },
    RELEASE,
    /unlike EXPO_PUBLIC_WEB_ADDRESS, UPDATES_URL\./,
  ],
  ['open lines to try something', { ...COMPLETE, EXPO_PUBLIC_WEB_ADDRESS: 'http://a.example' }, 'export:embed', null],
  ['a log', { ...COMPLETE, EXPO_PUBLIC_LOGGING: 'on' }, RELEASE, /LOGGING/],
])('%s', (_, environment, command, complaint) => {
  const wrong = wrongSettings(environment, command).join('\n');
  if (complaint) expect(wrong).toMatch(complaint);
  else expect(wrong).toBe('');
});

it('asks for the settings of one identity provider', () => {
  expect(missingSettings({ IDENTITY_DOMAIN: 'id.example.com' })).toContain('EXPO_PUBLIC_IDENTITY_CLIENT_ID');
  expect(missingSettings({ IDENTITY_DOMAIN: 'id.example.com' })).not.toContain(
    'EXPO_PUBLIC_IDENTITY_STAGING_CLIENT_ID',
  );
  expect(missingSettings({})).toContain('EXPO_PUBLIC_IDENTITY_STAGING_CLIENT_ID');
  expect(missingSettings({})).not.toContain('EXPO_PUBLIC_IDENTITY_CLIENT_ID');
});
