import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

const ROOT = join(__dirname, '../../..');

/** The manifests that packages bring for Android. */
function manifests() {
  const { dependencies } = JSON.parse(readFileSync(join(ROOT, 'package.json'), 'utf8')) as { dependencies: object };
  return Object.keys(dependencies).flatMap((name) => {
    const folder = join(ROOT, 'node_modules', name);
    if (!readdirSync(folder).includes('android')) return [];
    const files = readdirSync(join(folder, 'android'), { recursive: true, encoding: 'utf8' });
    const own = files.filter((file) => file.endsWith(join('main', 'AndroidManifest.xml')));
    return own.map((file) => readFileSync(join(folder, 'android', file), 'utf8'));
  });
}

it('the app’s own service gets the pushes, since those of all packages are taken out', () => {
  const services = manifests().flatMap((text) => text.match(/<service[^>]*[^/]>.*?<\/service>/gs) ?? []);
  const takers = services.filter((service) => service.includes('com.google.firebase.MESSAGING_EVENT'));
  const names = takers.map((service) => /android:name="([^"]+)"/.exec(service)?.[1] ?? service);
  expect(names.length).toBeGreaterThan(0);
  const removed = readFileSync(join(ROOT, 'native/withPushService.js'), 'utf8');
  expect(names.filter((name) => !removed.includes(`${name}',`))).toEqual([]);
});
