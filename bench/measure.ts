import type { Browser, Page } from 'playwright-core';

import type { Subject } from './subjects';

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

/** As on a phone of three years ago: its processor is four times slower. */
async function setProcessor(page: Page, kind: 'usual' | 'slow') {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: kind === 'slow' ? 4 : 1 });
}

/** Scrolls from top to bottom and lists the moments in which the page couldn't answer a finger. */
async function scroll(page: Page) {
  await page.evaluate(() => {
    const tasks: number[] = [];
    Object.assign(window, { longTasks: tasks });
    new PerformanceObserver((list) => list.getEntries().forEach((task) => tasks.push(task.duration))).observe({
      entryTypes: ['longtask'],
    });
  });
  await page.mouse.move(195, 400);
  for (let step = 0; step < 40; step++) {
    await page.mouse.wheel(0, 150);
    await page.waitForTimeout(32);
  }
  const longTasks = await page.evaluate(() => (window as unknown as { longTasks: number[] }).longTasks);
  return { count: longTasks.length, longest: Math.max(0, ...longTasks) };
}

export async function openApp(browser: Browser, port: number) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-GB' });
  // Past the landing screen, which only a first start shows.
  await context.addInitScript(() =>
    localStorage.setItem('stores/useOnboardingStore-storage', '{"state":{"isLandingScreenActioned":true},"version":0}'),
  );
  const page = await context.newPage();
  await page.goto(`http://app.quorvex.localhost:${port}/`, { waitUntil: 'commit' });
  return page;
}

async function signIn(page: Page) {
  const signInPage = page.waitForEvent('popup');
  await page.getByRole('tab').last().click();
  await page.getByRole('button', { name: 'Start saving now' }).click();
  await (await signInPage).getByTestId('sign-in-ada').click();
  await page.getByRole('tab').first().click();
}

async function startWarm(page: Page, top: string) {
  await page.waitForTimeout(2000); // the cache is written at most once a second
  await page.reload(); // the browser keeps compiled code from the second start on
  await page.waitForTimeout(1500);
  await page.reload({ waitUntil: 'commit' });
  return shownAfter(page, top);
}

export async function measureVisitor(browser: Browser, { top }: Subject, port: number) {
  const page = await openApp(browser, port);
  const cold = await shownAfter(page, top);
  const warm = await startWarm(page, top);
  await page.waitForTimeout(1500);
  await setProcessor(page, 'slow');
  const later = await scroll(page);
  await page.reload({ waitUntil: 'commit' });
  await shownAfter(page, top);
  const atOnce = await scroll(page);
  await page.context().close();
  return {
    'cold start: top of the first screen (ms)': cold,
    'warm start: top of the first screen (ms)': warm,
    'slowed four times, tasks over 50 ms while scrolling at once': atOnce.count,
    'longest of them (ms)': atOnce.longest,
    'the same 1.5 s after the start': later.count,
    'longest of these (ms)': later.longest,
  };
}

/** With the main job on a usual line: from the press on an offer to its code. */
export async function measureMember(browser: Browser, { top }: Subject, port: number) {
  const control = `http://control.quorvex.localhost:${port}`;
  const page = await openApp(browser, port);
  await signIn(page);
  const warm = await startWarm(page, top);
  const offer = page.getByText('20% off all coffee').first();
  await offer.waitFor();
  await page.waitForTimeout(2000);
  await fetch(`${control}/fault?match=*&delay=300&times=all`, { method: 'POST' });
  // From the tap itself: before it, the browser's driver looks for the offer and waits until it stands still. A click
  // is sometimes heard only once the new page has been drawn.
  const pressedAt = page.evaluate(
    () =>
      new Promise<number>((resolve) =>
        document.addEventListener('pointerup', () => resolve(performance.now()), { capture: true, once: true }),
      ),
  );
  await offer.click();
  const code = await shownAfter(page, '[data-testid="benefit-code"]', await pressedAt);
  await fetch(`${control}/fault`, { method: 'DELETE' });
  await page.context().close();
  return {
    'warm start of a member: top of the first screen (ms)': warm,
    'from an offer to its code, answers after 300 ms (ms)': code,
  };
}

/** Requests of a first start that went out more than once. */
export async function listRepeated(browser: Browser, port: number) {
  const page = await openApp(browser, port);
  const counts = new Map<string, number>();
  page.on('request', (request) => {
    const name = `${request.method()} ${request.url()}`;
    // The browser's own look at the network comes again and again, as it should.
    const isOurs = request.method() !== 'HEAD' && !name.endsWith('/record');
    if (isOurs && /fetch|xhr/.test(request.resourceType())) counts.set(name, (counts.get(name) ?? 0) + 1);
  });
  await page.waitForTimeout(5000);
  await page.context().close();
  return [...counts].filter(([, count]) => count > 1).map(([name, count]) => `${count} × ${name}`);
}
