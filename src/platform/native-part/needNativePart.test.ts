import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { requireOptionalNativeModule } from 'expo';
import { NativeModules } from 'react-native';

import { needNativePart } from '.';

jest.mock('expo', () => ({ requireOptionalNativeModule: jest.fn(() => null) }));

const ROOT = join(__dirname, '../../..');

/** The texts below a folder, of files with one of these endings. */
const textsIn = (folder: string, endings: RegExp) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => endings.test(file))
    .map((file) => readFileSync(join(ROOT, folder, file), 'utf8'));

it('finds what a build has, whichever way its package was made, and misses nothing else', () => {
  NativeModules.Own = {};
  jest.mocked(requireOptionalNativeModule).mockImplementation((name) => (name === 'OfExpo' ? ({} as never) : null));
  needNativePart('Own');
  needNativePart('OfExpo');
  expect(() => needNativePart('Missing')).toThrow('Missing');
});

it('looks for parts that the installed packages really have, under these names', () => {
  const asked = textsIn('src/platform', /index\.android\.ts$/).flatMap((text) =>
    [...text.matchAll(/needNativePart\('(\w+)'\)/g)].map(([, name]) => name),
  );
  expect(asked).toContain('A0Auth0');
  const { dependencies } = JSON.parse(readFileSync(join(ROOT, 'package.json'), 'utf8')) as { dependencies: object };
  const packages = Object.keys(dependencies).filter((name) =>
    readdirSync(join(ROOT, 'node_modules', name)).includes('android'),
  );
  const missing = new Set(asked);
  for (const name of packages) {
    for (const text of textsIn(`node_modules/${name}/android`, /\.(kt|java)$/)) {
      for (const part of missing) if (text.includes(`"${part}"`)) missing.delete(part);
    }
  }
  expect([...missing]).toEqual([]);
});
