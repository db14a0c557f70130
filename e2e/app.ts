import '../sandbox/server/localNames';

import type { Browser, BrowserContextOptions, Page } from 'playwright-core';

import { startServer } from '../sandbox/server/startServer';
import { launchBrowser } from './browser';

const PHONE: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  locale: 'en-GB',
  timezoneId: 'Europe/London',
  hasTouch: true,
};

/** The built app in a browser, over local services of its own. */
export async function startApp() {
  const { port, close } = await startServer({ port: 0 });
  const browser: Browser = await launchBrowser();
  const control = `http://control.quorvex.localhost:${port}`;

  /** A phone of its own: nothing stored, nobody signed in. */
  async function openPhone(path = '/', options: BrowserContextOptions = {}): Promise<Page> {
    const context = await browser.newContext({ ...PHONE, ...options });
    const page = await context.newPage();
    await page.goto(`http://app.quorvex.localhost:${port}${path}`);
    return page;
  }

  return {
    openPhone,
    /** Asks one of the control addresses, such as "POST /fault?match=account/&answer=cut". */
    async control(request: string, body?: unknown) {
      const [method, path] = request.split(' ');
      const answer = await fetch(control + path, { method, body: body === undefined ? undefined : JSON.stringify(body) });
      return answer.json().catch(() => null);
    },
    async close() {
      await browser.close();
      await close();
    },
  };
}
