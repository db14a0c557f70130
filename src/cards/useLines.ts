import { useWindowDimensions } from 'react-native';

import { useFontScale } from '@/design-system';

const USUAL_WIDTH = 360;

/**
 * Gives a text on a card as many more lines as the member's letters are larger or their phone is narrower, so that no
 * less of it can be read.
 */
export function useLines() {
  const { width } = useWindowDimensions();
  const growth = useFontScale() * Math.max(1, USUAL_WIDTH / width);
  return (usualLines: number) => Math.ceil(usualLines * growth);
}
