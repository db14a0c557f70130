import type { FindTargets } from './focusTargets';

/** What fades in can't take the focus at once. */
const MOST_FRAMES = 60;

function take(target: HTMLElement) {
  if (target.tabIndex < 0) {
    target.tabIndex = -1;
    target.style.outline = 'none'; // a frame is for what can be pressed
  }
  // Scrolling here would end the animation that brings a sheet in.
  target.focus({ preventScroll: true });
  return document.activeElement === target;
}

/** Gives the focus to the first of these that can take it, unless it's called off before. */
export function moveFocus(findTargets: FindTargets) {
  const before = document.activeElement;
  let frame = 0;
  function move(framesLeft: number) {
    const hasMovedOn = document.activeElement !== before && document.activeElement !== document.body;
    if (hasMovedOn) return;
    const targets = findTargets().filter(Boolean) as unknown as HTMLElement[];
    if (!targets.some(take) && framesLeft > 0) frame = requestAnimationFrame(() => move(framesLeft - 1));
  }
  move(MOST_FRAMES);
  return () => cancelAnimationFrame(frame);
}
