export interface Sight {
  /** All texts in sight, and what a screen reader is told besides. */
  texts: string[];
  /** Whether one of them belongs to the screen, and not just to the tabs beneath it. */
  hasWords: boolean;
  hasWayOn: boolean;
  /** A button back, the tabs, or a sheet, which closes by a press beside it. */
  hasWayBack: boolean;
  isLoading: boolean;
  /** Texts that begin or end beyond the edge of the window, where no swipe reaches. */
  cutOff: string[];
}

/** What there is on the screen. Runs in the page. */
export function look(): Sight {
  const LABELS = ['aria-label', 'placeholder', 'alt', 'title'];
  const WAYS_ON = ['button', 'a[href]', ...['button', 'link', 'tab'].map((role) => `[role=${role}]`)].join();
  const isInReach = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
    !element.closest('[aria-hidden=true], [inert]');
  const isInWindow = (element: Element) => {
    const { top, bottom } = element.getBoundingClientRect();
    return bottom > 0 && top < window.innerHeight;
  };
  /** What lies beyond the edge can be had by a swipe. */
  const canBeScrolled = (element: Element | null, way: 'X' | 'Y'): boolean => {
    if (element === null) return false;
    const isLonger =
      way === 'X' ? element.scrollWidth > element.clientWidth : element.scrollHeight > element.clientHeight;
    return (
      (isLonger && /auto|scroll/.test(getComputedStyle(element)[`overflow${way}`])) ||
      canBeScrolled(element.parentElement, way)
    );
  };
  const isCutOff = (element: Element) => {
    const { left, right, top, bottom, width } = element.getBoundingClientRect();
    if (width <= 1) return false;
    return (
      ((left < -1 || right > window.innerWidth + 1) && !canBeScrolled(element, 'X')) ||
      ((top < -1 || bottom > window.innerHeight + 1) && !canBeScrolled(element, 'Y'))
    );
  };
  const find = (selector: string) => Array.from(document.querySelectorAll(selector)).filter(isInReach);

  const words: { text: string; owner: Element }[] = [];
  const nodes = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (nodes.nextNode()) {
    const { parentElement: owner, data } = nodes.currentNode as Text;
    const text = data.replace(/\p{Co}/gu, '').trim(); // icons are letters of a font
    if (text && owner && !owner.matches('script, style, noscript') && isInReach(owner)) words.push({ text, owner });
  }
  find(LABELS.map((name) => `[${name}]`).join()).forEach((owner) =>
    LABELS.forEach((name) => words.push({ text: owner.getAttribute(name) ?? '', owner })),
  );
  return {
    cutOff: words.filter(({ owner }) => isCutOff(owner)).map(({ text }) => text),
    texts: words.map(({ text }) => text).filter(Boolean),
    hasWords: words.some(
      ({ text, owner }) =>
        /\p{L}{2}/u.test(text) && !owner.closest('[role=tablist], #splash, [data-testid=back-button]'),
    ),
    hasWayOn: find(WAYS_ON).some((way) => !way.matches(':disabled, [aria-disabled=true]')),
    hasWayBack: find(`[role=dialog], ${WAYS_ON}`).some(
      (way) =>
        way.matches('[role=dialog], [role=tab]') ||
        /\b(back|close|done)$/i.test(way.getAttribute('aria-label') ?? way.textContent),
    ),
    isLoading: find('[role=progressbar], [data-testid=loading-lines], #splash').some(isInWindow),
  };
}
