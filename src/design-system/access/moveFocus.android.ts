import { AccessibilityInfo } from 'react-native';

import type { FindTargets } from './focusTargets';

/** A screen reader passes over what is still transparent. */
const FADE_MS = 300;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Takes a screen reader to the first of these that is still there, unless it's called off or sent elsewhere before. */
export function moveFocus(findTargets: FindTargets) {
  clearTimeout(timer);
  const own = setTimeout(() => {
    const target = findTargets().find((view) => view && (view as { isConnected?: boolean }).isConnected !== false);
    if (target) AccessibilityInfo.sendAccessibilityEvent(target, 'focus');
  }, FADE_MS);
  timer = own;
  return () => clearTimeout(own);
}
