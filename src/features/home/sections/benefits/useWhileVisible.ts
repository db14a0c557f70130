import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { RowFlag } from '@/design-system';

/** Runs the step when the section comes into view, and while it's there whenever the step is another one. */
export function useWhileVisible(isVisible: RowFlag | undefined, step: () => void) {
  useAnimatedReaction(
    () => isVisible?.value ?? true,
    (isSeen) => {
      if (isSeen) scheduleOnRN(step);
    },
  );
}
