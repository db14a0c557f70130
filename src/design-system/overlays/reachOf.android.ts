import { type FocusEvent, type View, codegenNativeCommands } from 'react-native';

import { partInFront } from './openOverlays';
import type { Reach } from './reachOf';

/** The toolkit's own `focus()` only works for text fields yet. */
const { focus } = codegenNativeCommands<{ focus: (view: View) => void }>({ supportedCommands: ['focus'] });

function sendToFront() {
  const front = partInFront()?.current;
  if (front) focus(front);
}

/** Hides what is covered from screen readers. The keyboard can't be kept out, so it's sent back to what lies above. */
export const reachOf = ({ isCovered, onHold }: Reach) =>
  isCovered
    ? { 'aria-hidden': true, onFocus: sendToFront }
    : { onClickCapture: ({ target }: FocusEvent) => onHold(target as unknown as View) };
