import '../sandbox/server/localNames';

import type { BrowserContext, BrowserContextOptions, Page } from 'playwright-core';

import { startServer } from '../sandbox/server/startServer';
import { launchBrowser } from './browser';

const PHONE: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  locale: 'en-GB',
  timezoneId: 'Europe/London',
  hasTouch: true,
};

export type App = Awaited<ReturnType<typeof startApp>>;

/** The built app in a browser, over local services of its own. APP_FOLDER names another build than `dist/web`. */
export async function startApp() {
  const { port, close } = await startServer({ port: 0, appFolder: process.env.APP_FOLDER });
  const browser = await launchBrowser();
  const control = `http://control.quorvex.localhost:${port}`;

  /** A phone of its own: nothing stored, nobody signed in. Happenings of the control page reach it from here on. */
  async function openPhone(
    path = '/',
    options: BrowserContextOptions = {},
    prepare?: (context: BrowserContext) => Promise<unknown>,
  ) {
    const context = await browser.newContext({ baseURL: `http://app.quorvex.localhost:${port}`, ...PHONE, ...options });
    await prepare?.(context);
    const phone = await context.newPage();
    await Promise.all([phone.waitForResponse(`${control}/stream`), phone.goto(path)]);
    return phone;
  }

  return {
    port: String(port),
    openPhone,
    /** Asks one of the control addresses, such as "POST /fault?match=account/&answer=cut". */
    async control(request: string, body?: unknown) {
      const [method, path] = request.split(' ');
      const answer = await fetch(control + path, {
        method,
        body: body === undefined ? undefined : JSON.stringify(body),
      });
      return answer.json().catch(() => null);
    },
    async close() {
      await browser.close();
      await close();
    },
  };
}

/** One app for the tests of a file, before each of them as at the start but for these answers of the device. */
export function appForEachTest(device: Record<string, unknown>, { flags = 'on' }: { flags?: 'on' | 'off' } = {}) {
  const app = {} as App;
  beforeAll(async () => void Object.assign(app, await startApp()));
  beforeEach(async () => {
    await app.control(`POST /reset${flags === 'off' ? '?flags=off' : ''}`);
    await app.control('PATCH /state', { device });
  });
  afterAll(() => app.close());
  return app;
}

/** Where the phone is, in the words of the router. */
export const arrive = (phone: Page, path: string) => phone.waitForURL((url) => url.pathname + url.search === path);

/** From the next page on, all answers come from the services again. */
export const forgetAnswers = (phone: Page) =>
  phone.addInitScript(() => localStorage.removeItem('query-cache/REACT_QUERY_OFFLINE_CACHE'));

/** As somebody sets it in their browser; usual is a height of 16. */
export const setLetterSize = (phone: Page | BrowserContext, size: number) =>
  phone.addInitScript(
    (fontSize) =>
      new MutationObserver(() => document.documentElement.style.setProperty('font-size', fontSize)).observe(document, {
        childList: true,
      }),
    `${size}px`,
  );

/** From the landing screen. */
export async function signIn(phone: Page, member: string) {
  const signInPage = phone.waitForEvent('popup');
  await phone.getByTestId('start-saving-button').click();
  await (await signInPage).getByTestId(`sign-in-${member}`).click();
}
