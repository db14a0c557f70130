// `npm run bench`: what Quorvex costs, beside its own shell, its packages and a bare app. It measures, it doesn't judge.
// `npm run bench ../before` also measures the version in that folder.
import '../sandbox/server/localNames';

import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

import { launchBrowser } from '../e2e/browser';
import { startServer } from '../sandbox/server/startServer';
import { listRepeated, measureMember, measureVisitor } from './measure';
import { FOLDER, type Subject, makeSubjects } from './subjects';

const RUNS = 5;

function build({ name, routes, checkout = '.' }: Subject, platform: 'android' | 'web') {
  const folder = path.resolve(FOLDER, platform, name);
  console.log(`Building ${name} for ${platform} …`);
  // Source maps take the debug data out of the bundle, as in a release.
  const options = platform === 'android' ? ['--source-maps'] : [];
  const { status, stderr } = spawnSync(
    'npx',
    ['expo', 'export', '--platform', platform, '--output-dir', folder, ...options],
    { cwd: checkout, encoding: 'utf8', env: { ...process.env, CI: '1', QUORVEX_ROUTES: routes } },
  );
  if (status !== 0) throw new Error(stderr);
  return folder;
}

function bundleSize(subject: Subject) {
  const folder = path.join(build(subject, 'android'), '_expo/static/js/android');
  const scripts = fs.readdirSync(folder).filter((name) => !name.endsWith('.map'));
  return scripts.reduce((sum, name) => sum + fs.statSync(path.join(folder, name)).size, 0) / 1024 / 1024;
}

async function serve(subject: Subject) {
  const server = await startServer({ port: 0, appFolder: build(subject, 'web') });
  await fetch(`http://control.quorvex.localhost:${server.port}/state`, {
    method: 'PATCH',
    body: JSON.stringify({ device: { consent: true } }),
  });
  return { subject, server, results: [] as Record<string, number>[] };
}

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function main(otherCheckout?: string) {
  const { quorvex, shell, libraries, bare } = makeSubjects();
  const versions: Subject[] = [quorvex];
  if (otherCheckout) versions.push({ ...quorvex, name: path.basename(otherCheckout), checkout: otherCheckout });
  const browser = await launchBrowser();
  const table: Record<string, Record<string, number>> = {};
  const note = (row: string, subject: Subject, value: number) =>
    (table[row] = { ...table[row], [subject.name]: Math.round(value * 10) / 10 });

  for (const subject of [...versions, libraries, bare]) note('Android bundle (MB)', subject, bundleSize(subject));

  const started = [];
  for (const subject of [...versions, shell, bare]) started.push(await serve(subject));

  // Taking turns, so that whatever else the machine does falls on all.
  for (let round = 0; round < RUNS; round++) {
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

  console.table(table);
  for (const { subject, server } of started.slice(0, versions.length)) {
    console.log(`Asked more than once at a first start of ${subject.name}:`, await listRepeated(browser, server.port));
  }

  await browser.close();
  await Promise.all(started.map(({ server }) => server.close()));
}

void main(process.argv[2]);
