import { transformFileSync } from '@babel/core';

import { missingSettings } from '../../scripts/wrongSettings';

/** An app may do without these services. */
const KEYS = [
  'CRASH_REPORTING_DSN',
  'ANALYTICS_KEY',
  'ATTRIBUTION_KEY',
  'FLAGS_KEY',
  'CONSENT_RULE_SET',
  'MARKETING_ADDRESS',
  'MARKETING_PROJECT',
  'MARKETING_TOKEN',
  'SESSION_REPLAY_KEY',
].map((name) => `EXPO_PUBLIC_${name}`);
const ONE = { IDENTITY_DOMAIN: 'id.example.org', EXPO_PUBLIC_WEB_ADDRESS: 'https://www.example.com' };

it('a release finds each service where its build says, and looks for none on the phone itself', () => {
  const names = [...KEYS, ...missingSettings(ONE).filter((name) => name.startsWith('EXPO_PUBLIC'))];
  const settings = names.map((name) => [name, `https://${name.toLowerCase()}.example.com`]);
  Object.assign(process.env, ONE, Object.fromEntries(settings));
  jest.isolateModules(() => {
    const { localDomain: _, keys, ...config } = jest.requireActual<Record<string, object>>('@/config');
    expect(JSON.stringify(config)).not.toMatch(/local/);
    const values: unknown[] = [...Object.values(config), ...Object.values(keys ?? {})];
    expect(settings.filter(([, address]) => !values.includes(address))).toEqual([]);
  });
});

it('the phone, which has no such variables, finds what the build has set in the code', () => {
  const caller = { name: 'metro', bundler: 'metro', platform: 'android', isDev: false };
  expect(transformFileSync(require.resolve('./build'), { caller })?.code).not.toContain('EXPO_PUBLIC');
});
