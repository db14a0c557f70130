import axe from 'axe-core';
import type { Page } from 'playwright-core';

declare global {
  interface Window {
    axe?: typeof axe;
  }
}

/** Things to press that a screen reader can't announce. Runs in the page. */
function findUnnamedTargets() {
  const isUnnamed = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true }) &&
    !element.closest('[aria-hidden=true], [inert]') &&
    !element.matches('a, button, input, textarea, select, iframe, [role], [contenteditable]') &&
    element.scrollHeight <= element.clientHeight &&
    element.scrollWidth <= element.clientWidth;
  return Array.from(document.querySelectorAll('[tabindex="0"]'))
    .filter(isUnnamed)
    .map((element) => `It has no role: ${element.outerHTML.slice(0, 200)}`);
}

/** Said after a rule's own words where these don't tell what to do. */
const REMEDIES: Record<string, string> = {
  'scrollable-region-focusable': ' (tabIndex={0} on its ScrollView gives it that)',
};

/** What keeps people out who can't see or can't use a finger. */
export async function findBarriers(phone: Page) {
  if (await phone.evaluate(() => !window.axe)) await phone.evaluate(axe.source);
  let isDone = false;
  const checking = phone
    .evaluate(() => window.axe!.run(document, { resultTypes: ['violations'] }))
    .finally(() => (isDone = true));
  // The check sets timers of its own, and the time of the page stands still.
  while (!isDone) await phone.clock.runFor(10);
  const { violations } = await checking;
  return [
    ...violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, help, nodes }) => nodes.map(({ html }) => `${help}${REMEDIES[id] ?? ''}: ${html.slice(0, 200)}`)),
    ...(await phone.evaluate(findUnnamedTargets)),
  ];
}
