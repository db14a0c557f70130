import type { BrowserContext, Page } from 'playwright-core';

import { type App, setLetterSize } from '../app';
import type { Address } from './addresses';
import { findBarriers } from './barriers';
import type { Condition } from './conditions';
import { type Sight, look } from './look';
import { complaintsAbout } from './complaints';
import { endRequestsByPageClock } from './endRequestsByPageClock';
import type { Session } from './people';

const MINUTE_MS = 60_000;
/** Nobody waits longer for a screen. */
const PATIENCE_MS = 30_000;
/** What comes a little later may still break a screen that looked good. */
const LATER_MS = 3000;

const isReady = ({ hasWords, hasWayOn, isLoading }: Sight) => hasWords && hasWayOn && !isLoading;

/** The browser tells of refused requests by itself; that is no error of the page. */
const isOfBrowser = (message: string) => /^(Failed to load resource|Access to \w+ at)/.test(message);

interface Walk {
  app: App;
  session: Session;
  condition: Condition;
}

function forgetAnswers() {
  if (window === window.top) localStorage.removeItem('query-cache/REACT_QUERY_OFFLINE_CACHE');
}

function loseReception() {
  Object.defineProperty(navigator, 'onLine', { get: () => false });
}

/** Whoever signs in closes the provider's page at once. */
function closeWindows() {
  window.open = () => ({ closed: true, close() {} }) as Window;
}

/** A phone whose time stands still, except when somebody waits. */
async function openWaitingPhone({ app, session, condition }: Walk) {
  const underWay = new Set<unknown>();
  const errors: string[] = [];
  const isSilent = condition.faults?.some(([, answer]) => answer === 'never');

  async function prepare(context: BrowserContext) {
    await context.clock.install();
    for (const script of [endRequestsByPageClock, closeWindows]) await context.addInitScript(script);
    if (!condition.hasVisited) await context.addInitScript(forgetAnswers);
    if (condition.letters) await setLetterSize(context, condition.letters);
    if (condition.isOffline) await context.addInitScript(loseReception);
    context.on('request', (request) => {
      const { hostname, pathname } = new URL(request.url());
      if (hostname.startsWith('control.')) {
        if (pathname === '/record' && request.postData()?.includes('"ErrorBoundary"'))
          errors.push(`A crash: ${request.postData()}`);
      } else if (!isSilent || hostname.startsWith('app.')) underWay.add(request);
    });
    context.on('requestfinished', (request) => underWay.delete(request));
    context.on('requestfailed', (request) => underWay.delete(request));
    context.on('weberror', (error) => errors.push(String(error.error().stack)));
    context.on('console', (message) => {
      if (message.type() === 'error' && !isOfBrowser(message.text())) errors.push(message.text());
    });
  }

  const phone = await app.openPhone(
    '/',
    { storageState: session, reducedMotion: 'reduce', ...condition.phone },
    prepare,
  );
  await phone.clock.pauseAt(Date.now() + MINUTE_MS);

  /** Until the page has drawn what it has, and all answers have come. */
  async function settle() {
    const end = Date.now() + 10_000;
    do {
      await phone.evaluate(
        () =>
          new Promise((resolve) => {
            const { port1, port2 } = new MessageChannel();
            port1.onmessage = resolve;
            port2.postMessage('');
          }),
      );
    } while (underWay.size > 0 && Date.now() < end);
  }

  return { phone, errors, settle };
}

type WaitingPhone = Awaited<ReturnType<typeof openWaitingPhone>>;

/** Leaves what was open before, without a new start of the app. */
const go = (phone: Page, path: string) =>
  phone.evaluate((address) => {
    history.pushState(null, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);

export interface Found {
  /** Where the visit has ended. */
  place: string;
  complaints: string[];
}

async function visit({ phone, errors, settle }: WaitingPhone, path: string, condition: Condition): Promise<Found> {
  errors.length = 0;
  await go(phone, path);
  await settle();
  let sight = await phone.evaluate(look);
  let waitedMs = 0;
  const wait = async (ms: number) => {
    await phone.clock.fastForward(ms);
    await settle();
    waitedMs += ms;
    sight = await phone.evaluate(look);
  };
  do {
    while (!isReady(sight) && waitedMs < PATIENCE_MS) await wait(1000);
    await wait(LATER_MS);
  } while (!isReady(sight) && waitedMs < PATIENCE_MS);
  const barriers = condition.seeksBarriers ? await findBarriers(phone) : [];
  return {
    place: phone.url().slice(new URL(phone.url()).origin.length),
    complaints: [...complaintsAbout(sight), ...barriers, ...errors],
  };
}

/** Takes the addresses one after the other, and tells what is wrong at which. */
export async function walk(setting: Walk, addresses: Address[], report: (path: string, found: Found) => void) {
  let waiting = await openWaitingPhone(setting);
  for (const { route, path } of addresses) {
    report(path, await visit(waiting, path, setting.condition));
    await waiting.phone.keyboard.press('Escape'); // a prompt would lie over whatever comes next
    // The journey lets nobody leave, and a crash takes the app with it.
    if (waiting.errors.length > 0 || route === '/onboarding-journey') {
      await waiting.phone.context().close();
      waiting = await openWaitingPhone(setting);
    }
  }
  await waiting.phone.context().close();
}
