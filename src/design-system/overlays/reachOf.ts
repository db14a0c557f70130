import type { FocusEvent, View } from 'react-native';

export interface Reach {
  isCovered: boolean;
  /** Gets what the member has the focus on, or presses. */
  onHold: (view: View) => void;
}

/** Covered, a part of the page is out of reach of everything but the eye. */
export const reachOf = ({ isCovered, onHold }: Reach) => ({
  inert: isCovered,
  onFocus: ({ target }: FocusEvent) => onHold(target as unknown as View),
});
