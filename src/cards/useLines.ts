import { useFontScale } from '@/design-system';

/** Gives a text on a card as many more lines as the member's letters are larger, so that no less of it can be read. */
export function useLines() {
  const fontScale = useFontScale();
  return (linesAtUsualSize: number) => Math.ceil(linesAtUsualSize * fontScale);
}
