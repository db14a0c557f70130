import type { Page } from 'playwright-core';

/** More than any page has. */
const MOST_STOPS = 200;

export interface Stop {
  name: string;
  fault?: 'invisible' | 'behind something else';
}

/** What has the focus; nothing at the end of the page. Runs in the page. */
function lookAtStop(): Stop | undefined {
  const stop = document.activeElement!;
  if (stop === document.body) return undefined;
  const name = (stop.ariaLabel ?? stop.textContent).trim();
  const { left, right, top, bottom, width, height } = stop.getBoundingClientRect();
  const isVisible =
    width > 1 && height > 1 && stop.checkVisibility({ visibilityProperty: true, opacityProperty: true });
  if (!isVisible) return { name, fault: 'invisible' };
  const middle = (start: number, end: number, edge: number) => (Math.max(start, 0) + Math.min(end, edge)) / 2;
  const uppermost = document.elementFromPoint(
    middle(left, right, window.innerWidth),
    middle(top, bottom, window.innerHeight),
  );
  const isInFront = uppermost !== null && (stop.parentElement!.contains(uppermost) || uppermost.contains(stop));
  return isInFront ? { name } : { name, fault: 'behind something else' };
}

/** The page scrolls to the stop, and what lies over it may follow a moment later. */
const SCROLLING_MS = 200;

export async function readStop(phone: Page) {
  const stop = await phone.evaluate(lookAtStop);
  if (!stop?.fault) return stop;
  await phone.waitForTimeout(SCROLLING_MS);
  return phone.evaluate(lookAtStop);
}

/** Goes on by the Tab key until it stands at something with this name, and presses it. */
export async function pressByKeyboard(phone: Page, name: string) {
  for (let stops = 0; stops < MOST_STOPS; stops++) {
    await phone.keyboard.press('Tab');
    if ((await readStop(phone))?.name.includes(name)) return phone.keyboard.press('Enter');
  }
  throw new Error(`The Tab key never gets to "${name}".`);
}

/** Where the Tab key stops, until it has been everywhere. */
export async function readStops(phone: Page) {
  await phone.keyboard.press('Tab');
  const first = await phone.evaluateHandle(() => document.activeElement);
  const stops: Stop[] = [];
  do {
    const stop = await readStop(phone);
    if (stop) stops.push(stop);
    await phone.keyboard.press('Tab');
  } while (stops.length < MOST_STOPS && !(await first.evaluate((element) => element === document.activeElement)));
  return stops;
}
