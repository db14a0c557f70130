import { missingSettings } from './missingSettings';

const wantedBeside = (environment: Record<string, string>) =>
  missingSettings({ EXPO_PUBLIC_WEB_ADDRESS: 'https://www.example.com', ...environment });

it('wants all addresses of a build or none', () => {
  expect(missingSettings({ EXPO_PUBLIC_ANALYTICS_KEY: 'key', IDENTITY_DOMAIN: 'id.example.com' })).toEqual([]);

  const forgotten = wantedBeside({ IDENTITY_DOMAIN: 'id.example.com' });
  expect(forgotten).toEqual(expect.arrayContaining(['EXPO_PUBLIC_PERKS_ADDRESS', 'EXPO_PUBLIC_IDENTITY_CLIENT_ID']));
  expect(forgotten).not.toContain('EXPO_PUBLIC_IDENTITY_STAGING_CLIENT_ID');

  const staging = wantedBeside({});
  expect(staging).toEqual(expect.arrayContaining(['IDENTITY_DOMAIN', 'EXPO_PUBLIC_IDENTITY_STAGING_CLIENT_ID']));
  expect(staging).not.toContain('EXPO_PUBLIC_IDENTITY_CLIENT_ID');

  const all = Object.fromEntries([...forgotten, 'IDENTITY_DOMAIN'].map((name) => [name, 'id.example.com']));
  expect(wantedBeside(all)).toEqual([]);
});
