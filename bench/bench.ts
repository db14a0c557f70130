// `npm run bench`: what Quorvex costs, beside its own shell, its packages and a bare app. It measures, it doesn't judge.
import '../sandbox/server/localNames';

import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

import type { Browser, Page } from 'playwright-core';

import { launchBrowser } from '../e2e/browser';
import { startServer } from '../sandbox/server/startServer';
import { FOLDER, type Subject, makeSubjects } from './subjects';

const RUNS = 5;

const folderOf = ({ routes }: Subject, platform: string) => path.join(FOLDER, platform, routes);

function build(subject: Subject, platform: 'android' | 'web') {
  const folder = folderOf(subject, platform);
  console.log(`Building ${subject.name} for ${platform} …`);
  // Source maps take the debug data out of the bundle, as in a release.
  const options = platform === 'android' ? ['--source-maps'] : [];
  const { status, stderr } = spawnSync(
    'npx',
    ['expo', 'export', '--platform', platform, '--output-dir', folder, ...options],
    { encoding: 'utf8', env: { ...process.env, CI: '1', QUORVEX_ROUTES: subject.routes } },
  );
  if (status !== 0) throw new Error(stderr);
  return folder;
}

function bundleSize(subject: Subject) {
  const folder = path.join(build(subject, 'android'), '_expo/static/js/android');
  const scripts = fs.readdirSync(folder).filter((name) => !name.endsWith('.map'));
  return scripts.reduce((sum, name) => sum + fs.statSync(path.join(folder, name)).size, 0) / 1024 / 1024;
}

/** Milliseconds until the page shows what the selector names: from the start of the navigation, or from a press. */
const shownAfter = (page: Page, selector: string, pressedAt = 0) =>
  page
    .waitForFunction(
      ([wanted, start]) => {
        const element = document.querySelector(wanted);
        return element && element.getBoundingClientRect().height > 0 && performance.now() - start;
      },
      [selector, pressedAt] as const,
      { polling: 'raf' },
    )
    .then((handle) => handle.jsonValue() as Promise<number>);

/** As on a phone of three years ago. */
async function slowDown(page: Page, rate: number) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

/** Scrolls from top to bottom and lists the moments in which the page couldn't answer a finger. */
async function measureScrolling(page: Page) {
  await page.evaluate(() => {
    const tasks: number[] = [];
    Object.assign(window, { longTasks: tasks });
    new PerformanceObserver((list) => list.getEntries().forEach((task) => tasks.push(task.duration))).observe({
      entryTypes: ['longtask'],
    });
  });
  await page.mouse.move(195, 400);
  for (let step = 0; step < 60; step++) {
    await page.mouse.wheel(0, 100);
    await page.waitForTimeout(32);
  }
  return page.evaluate(() => (window as unknown as { longTasks: number[] }).longTasks);
}

async function openApp(browser: Browser, port: number) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-GB' });
  // Past the landing screen, which only a first start shows.
  await context.addInitScript(() =>
    localStorage.setItem('stores/useOnboardingStore-storage', '{"state":{"isLandingScreenActioned":true},"version":0}'),
  );
  const page = await context.newPage();
  await page.goto(`http://app.quorvex.localhost:${port}/`, { waitUntil: 'commit' });
  return page;
}

async function measure(browser: Browser, { top }: Subject, port: number) {
  const page = await openApp(browser, port);
  const cold = await shownAfter(page, top);
  await page.waitForTimeout(3000); // the cache is written at most once a second
  await page.reload(); // the browser keeps compiled code from the second start on
  await page.waitForTimeout(1500);
  await page.reload({ waitUntil: 'commit' });
  const warm = await shownAfter(page, top);
  await page.waitForTimeout(1500);
  await slowDown(page, 4);
  const longTasks = await measureScrolling(page);
  await page.context().close();
  return {
    'cold start: top of the first screen (ms)': cold,
    'warm start: top of the first screen (ms)': warm,
    'slowed four times, tasks over 50 ms while scrolling': longTasks.length,
    'longest of them (ms)': Math.max(0, ...longTasks),
  };
}

/** The main job on a usual line: from the press on an offer to its code. */
async function measureFirstCode(browser: Browser, port: number) {
  const control = `http://control.quorvex.localhost:${port}`;
  const page = await openApp(browser, port);
  const signInPage = page.waitForEvent('popup');
  await page.getByRole('tab').last().click();
  await page.getByRole('button', { name: 'Start saving now' }).click();
  await (await signInPage).getByTestId('sign-in-ada').click();
  await page.getByRole('tab').first().click();
  const offer = page.getByText('20% off all coffee').first();
  await offer.waitFor();
  await page.waitForTimeout(2000);
  await fetch(`${control}/fault?match=*&delay=300&times=all`, { method: 'POST' });
  // From the tap itself: before it, the browser's driver looks for the offer and waits until it stands still.
  const pressedAt = page.evaluate(
    () =>
      new Promise<number>((resolve) =>
        document.addEventListener('click', () => resolve(performance.now()), { capture: true, once: true }),
      ),
  );
  await offer.click();
  const duration = await shownAfter(page, '[data-testid="benefit-code"]', await pressedAt);
  await fetch(`${control}/fault`, { method: 'DELETE' });
  await page.context().close();
  return duration;
}

/** Requests of a first start that went out more than once. */
async function listRepeated(browser: Browser, port: number) {
  const page = await openApp(browser, port);
  const counts = new Map<string, number>();
  page.on('request', (request) => {
    const name = `${request.method()} ${request.url()}`;
    if (/fetch|xhr/.test(request.resourceType()) && !name.endsWith('/record')) {
      counts.set(name, (counts.get(name) ?? 0) + 1);
    }
  });
  await page.waitForTimeout(5000);
  await page.context().close();
  return [...counts].filter(([, count]) => count > 1).map(([name, count]) => `${count} × ${name}`);
}

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function main() {
  const { quorvex, shell, libraries, bare } = makeSubjects();
  const browser = await launchBrowser();
  const table: Record<string, Record<string, number>> = {};
  const note = (row: string, subject: Subject, value: number) =>
    (table[row] = { ...table[row], [subject.name]: Math.round(value * 10) / 10 });

  for (const subject of [quorvex, libraries, bare]) note('Android bundle (MB)', subject, bundleSize(subject));

  const started = [];
  for (const subject of [quorvex, shell, bare]) {
    const server = await startServer({ port: 0, appFolder: build(subject, 'web') });
    await fetch(`http://control.quorvex.localhost:${server.port}/state`, {
      method: 'PATCH',
      body: JSON.stringify({ device: { consent: true } }),
    });
    started.push({ subject, server, results: [] as Record<string, number>[] });
  }

  // Taking turns, so that whatever else the machine does falls on all.
  for (let round = 0; round < RUNS; round++) {
    for (const { subject, server, results } of started) results.push(await measure(browser, subject, server.port));
  }
  for (const { subject, results } of started) {
    for (const row of Object.keys(results[0] ?? {})) note(row, subject, median(results.map((one) => one[row] ?? 0)));
  }

  const port = started[0]?.server.port ?? 0;
  const codes = [];
  for (let round = 0; round < RUNS; round++) codes.push(await measureFirstCode(browser, port));
  note('from an offer to its code, answers after 300 ms (ms)', quorvex, median(codes));

  console.table(table);
  console.log('Asked more than once at a first start:', await listRepeated(browser, port));

  await browser.close();
  await Promise.all(started.map(({ server }) => server.close()));
}

void main();
