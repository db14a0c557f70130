import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { useIsMirrored } from '../root';

/**
 * Lists lay their cards out from the left, and in a browser they know no other way. Where texts run from right to left,
 * a list is shown in a mirror, and each of its cards in another one.
 */
export function Mirror({ children, direction }: PropsWithChildren<{ direction: 'ltr' | 'rtl' }>) {
  if (!useIsMirrored()) return children;
  return (
    <View {...{ dir: direction }} style={{ flexGrow: 1, transform: [{ scaleX: -1 }] }}>
      {children}
    </View>
  );
}
