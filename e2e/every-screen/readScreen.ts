/** What somebody sees on the page just now. Runs in the page, so it uses nothing from outside. */
export function readScreen() {
  /** Drawn, and neither covered nor out of the picture. */
  function isInSight(element: Element) {
    const { left, top, width, height } = element.getBoundingClientRect();
    const x = left + width / 2;
    const y = Math.min(top + height / 2, innerHeight - 1);
    if (!width || !height || !element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) return false;
    const seen = document.elementFromPoint(Math.min(Math.max(x, 1), innerWidth - 1), y);
    return seen !== null && (element.contains(seen) || seen.contains(element));
  }
  const inSight = (selector: string) => Array.from(document.querySelectorAll<HTMLElement>(selector)).filter(isInSight);

  const texts: string[] = [];
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (walker.nextNode()) {
    const parent = walker.currentNode.parentElement;
    const text = walker.currentNode.textContent?.trim();
    if (text && parent && !parent.closest('script, style, noscript, [role=tablist], h1') && isInSight(parent)) {
      texts.push(text);
    }
  }
  return {
    path: location.pathname + location.search,
    text: texts.join(' · '),
    hasPicture: inSight('iframe, canvas').length > 0,
    isWaiting: inSight('[role=progressbar], #splash').length > 0,
    waysOn: inSight('button, a[href], input, [role=button], [role=link], [role=tab], [role=switch], iframe').filter(
      (element) => element.getAttribute('aria-disabled') !== 'true' && !element.closest('[inert]'),
    ).length,
  };
}
