import type { RefObject } from 'react';
import { type View, codegenNativeCommands } from 'react-native';

/** The toolkit's own `focus()` only works for text fields yet. */
const { focus } = codegenNativeCommands<{ focus: (view: View) => void }>({ supportedCommands: ['focus'] });

/** Hides a layer from screen readers. The keyboard can't be kept out, so it's sent back to what lies above. */
export const outOfReach = (above: RefObject<View | null>) => ({
  'aria-hidden': true,
  onFocus: () => above.current && focus(above.current),
});
