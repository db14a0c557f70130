// `npm run bench`: what Quorvex costs, beside its own shell, its packages and a bare app. It measures, it doesn't judge.
// `npm run bench ../before` also measures the version in that folder, and `npm run bench 9` takes nine rounds.
import '../sandbox/server/localNames';

import { execFile } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';

import { launchBrowser } from '../e2e/browser';
import { startServer } from '../sandbox/server/startServer';
import { listRepeated, measureMember, measureVisitor } from './measure';
import { FOLDER, type Subject, makeSubjects } from './subjects';

const isNumber = (text: string) => /^\d+$/.test(text);
const given = process.argv.slice(2);
const rounds = Number(given.find(isNumber) ?? 3);
const otherCheckout = given.find((text) => !isNumber(text));

const startedAt = Date.now();
const say = (text: string) =>
  console.log(`${String(Math.round((Date.now() - startedAt) / 1000)).padStart(4)} s  ${text}`);

async function build({ name, routes, checkout = '.' }: Subject, platform: 'android' | 'web') {
  const folder = path.resolve(FOLDER, platform, name);
  // Source maps take the debug data out of the bundle, as in a release.
  const options = platform === 'android' ? ['--source-maps'] : [];
  await promisify(execFile)(
    'npx',
    ['expo', 'export', '--platform', platform, '--output-dir', folder, '--max-workers', '2', ...options],
    { cwd: checkout, env: { ...process.env, CI: '1', QUORVEX_ROUTES: routes }, maxBuffer: Infinity },
  );
  say(`Built for ${platform === 'web' ? 'the browser' : 'Android'}: ${name}`);
  return folder;
}

async function bundleSize(subject: Subject) {
  const folder = path.join(await build(subject, 'android'), '_expo/static/js/android');
  const scripts = fs.readdirSync(folder).filter((name) => !name.endsWith('.map'));
  return scripts.reduce((sum, name) => sum + fs.statSync(path.join(folder, name)).size, 0) / 1024 / 1024;
}

async function serve(subject: Subject) {
  const server = await startServer({ port: 0, appFolder: await build(subject, 'web') });
  await fetch(`http://control.quorvex.localhost:${server.port}/state`, {
    method: 'PATCH',
    body: JSON.stringify({ device: { consent: true } }),
  });
  return { subject, server, results: [] as Record<string, number>[] };
}

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function main() {
  const { quorvex, shell, libraries, bare } = makeSubjects();
  const versions: Subject[] = [quorvex];
  if (otherCheckout) versions.push({ ...quorvex, name: path.basename(otherCheckout), checkout: otherCheckout });
  const table: Record<string, Record<string, number>> = {};
  const note = (row: string, subject: Subject, value: number) =>
    (table[row] = { ...table[row], [subject.name]: Math.round(value * 10) / 10 });

  say('Building all side by side: a minute or two. The whole takes about four, on a machine that does nothing else.');
  const [started] = await Promise.all([
    Promise.all([...versions, shell, bare].map(serve)),
    ...[...versions, libraries, bare].map(async (subject) =>
      note('Android bundle (MB)', subject, await bundleSize(subject)),
    ),
  ]);

  const browser = await launchBrowser();
  // Taking turns, so that whatever else the machine does falls on all.
  for (let round = 1; round <= rounds; round++) {
    say(`Measuring, round ${round} of ${rounds} …`);
    for (const { subject, server, results } of started) {
      results.push({
        ...(await measureVisitor(browser, subject, server.port)),
        ...(versions.includes(subject) && (await measureMember(browser, subject, server.port))),
      });
    }
  }
  for (const { subject, results } of started) {
    for (const row of Object.keys(results[0] ?? {})) note(row, subject, median(results.map((one) => one[row] ?? 0)));
  }

  const columns = [...versions, shell, libraries, bare].map(({ name }) => name);
  console.table(table, columns);
  for (const { subject, server } of started.slice(0, versions.length)) {
    console.log(`Asked more than once at a first start of ${subject.name}:`, await listRepeated(browser, server.port));
  }

  await browser.close();
  await Promise.all(started.map(({ server }) => server.close()));
}

void main();
