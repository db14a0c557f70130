// `npm run bench`: how much Quorvex costs beside a bare app of the same toolchain. It measures, it doesn't judge.
import '../sandbox/server/localNames';

import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';

import type { Browser, Page } from 'playwright-core';

import { launchBrowser } from '../e2e/browser';
import { startServer } from '../sandbox/server/startServer';

const RUNS = 5;
const FOLDER = 'dist/bench';

interface Subject {
  name: string;
  routes: string;
  /** Is there as soon as the first screen can be seen. */
  firstScreen: string;
  /** Is there as soon as the screen has something to offer. */
  firstCard: string;
}

const SUBJECTS: Subject[] = [
  {
    name: 'Quorvex',
    routes: 'src/routes',
    firstScreen: '#root [role="tablist"]',
    firstCard: '[data-testid*="-card-"]',
  },
  {
    name: 'bare app',
    routes: 'bench/bare',
    firstScreen: '[data-testid="bare-row"]',
    firstCard: '[data-testid="bare-row"]',
  },
];

const folderOf = ({ routes }: Subject, platform: string) => path.join(FOLDER, platform, routes);

function build(subject: Subject, platform: 'android' | 'web') {
  const { status, stderr } = spawnSync(
    'npx',
    ['expo', 'export', '--platform', platform, '--output-dir', folderOf(subject, platform)],
    { encoding: 'utf8', env: { ...process.env, CI: '1', QUORVEX_ROUTES: subject.routes } },
  );
  if (status !== 0) throw new Error(stderr);
}

function bundleSize(subject: Subject) {
  const folder = path.join(folderOf(subject, 'android'), '_expo/static/js/android');
  const bytes = fs.readdirSync(folder).reduce((sum, name) => sum + fs.statSync(path.join(folder, name)).size, 0);
  return bytes / 1024 / 1024;
}

/** Milliseconds from the start of the navigation until the page shows what the selector names. */
const shownAfter = (page: Page, selector: string) =>
  page
    .waitForFunction(
      (wanted) => {
        const element = document.querySelector(wanted);
        const isCovered = document.getElementById('splash') !== null && wanted.startsWith('#root');
        return element && !isCovered && element.getBoundingClientRect().height > 0 && performance.now();
      },
      selector,
      { polling: 'raf' },
    )
    .then((handle) => handle.jsonValue() as Promise<number>);

async function measureStart(page: Page, { firstScreen, firstCard }: Subject) {
  const [screen, card] = await Promise.all([shownAfter(page, firstScreen), shownAfter(page, firstCard)]);
  return { screen, card };
}

/** Scrolls from top to bottom and counts the moments in which the page couldn't answer a finger. */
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

async function run(browser: Browser, subject: Subject, port: number) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-GB' });
  // Past the landing screen, which only a first start shows.
  await context.addInitScript(() =>
    localStorage.setItem('stores/useOnboardingStore-storage', '{"state":{"isLandingScreenActioned":true},"version":0}'),
  );
  const page = await context.newPage();
  await page.goto(`http://app.quorvex.localhost:${port}/`, { waitUntil: 'commit' });
  const cold = await measureStart(page, subject);
  await page.waitForTimeout(3000); // the cache is written at most once a second
  await page.reload(); // the browser keeps compiled code from the second start on
  await page.waitForTimeout(1500);
  await page.reload({ waitUntil: 'commit' });
  const warm = await measureStart(page, subject);
  await page.waitForTimeout(1500);
  const longTasks = await measureScrolling(page);
  await context.close();
  return {
    'cold start: first screen (ms)': cold.screen,
    'cold start: first card (ms)': cold.card,
    'warm start: first screen (ms)': warm.screen,
    'warm start: first card (ms)': warm.card,
    'long tasks while scrolling': longTasks.length,
    'longest of them (ms)': Math.max(0, ...longTasks),
  };
}

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

async function main() {
  const browser = await launchBrowser();
  const servers = [];
  const runs: Record<string, Record<string, number>[]> = {};
  const table: Record<string, Record<string, number>> = {};

  for (const subject of SUBJECTS) {
    console.log(`Building ${subject.name} …`);
    build(subject, 'android');
    build(subject, 'web');
    const server = await startServer({ port: 0, appFolder: folderOf(subject, 'web') });
    await fetch(`http://control.quorvex.localhost:${server.port}/state`, {
      method: 'PATCH',
      body: JSON.stringify({ device: { consent: true } }),
    });
    servers.push(server);
    table['Android bundle (MB)'] = { ...table['Android bundle (MB)'], [subject.name]: bundleSize(subject) };
  }

  // Taking turns, so that whatever else the machine does falls on both.
  for (let round = 0; round < RUNS; round++) {
    for (const [index, subject] of SUBJECTS.entries()) {
      const port = servers[index]?.port ?? 0;
      (runs[subject.name] ??= []).push(await run(browser, subject, port));
    }
  }

  for (const [name, results] of Object.entries(runs)) {
    for (const row of Object.keys(results[0] ?? {})) {
      table[row] = { ...table[row], [name]: median(results.map((result) => result[row] ?? 0)) };
    }
  }
  for (const row of Object.values(table)) {
    for (const name of Object.keys(row)) row[name] = Math.round((row[name] ?? 0) * 10) / 10;
  }
  console.table(table);

  await browser.close();
  await Promise.all(servers.map((server) => server.close()));
}

void main();
