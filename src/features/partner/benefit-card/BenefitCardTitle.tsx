/*
 * Draws a card's title, cut to a few lines while closed and whole while open. The measured height
 * feeds back into the size of the letters: a title once found long gets smaller ones whenever its
 * card is open.
 */
import type { LayoutChangeEvent } from 'react-native';

import { useLines } from '@/cards';
import { Text, useFontScale, useRecyclingState } from '@/design-system';

const SHORT = { fontSize: 18, lineHeight: 26 };
const LONG = { fontSize: 14, lineHeight: 22 };

/** A title that needs three lines or more is written smaller while its card is open. */
function useTitleFontSizeByLines(title: string, isExpanded: boolean) {
  const fontScale = useFontScale();
  const [isLong, setIsLong] = useRecyclingState(false, [title]);
  const { fontSize: titleFontSize, lineHeight } = isExpanded && isLong ? LONG : SHORT;

  function onTitleTextLayout({ nativeEvent }: LayoutChangeEvent) {
    // Only ever set to true: smaller letters may bring the title down to two lines, and taking it
    // back then would make the size flip. At scale 1, a height of 78 is 3 lines of 26.
    if (Math.round(nativeEvent.layout.height / (lineHeight * fontScale)) >= 3) setIsLong(true, true);
  }
  return { titleFontSize, lineHeight, onTitleTextLayout };
}

interface Props {
  title: string;
  isExpanded: boolean;
  numberOfLinesWhenCollapsed: number;
}

export function BenefitCardTitle({ title, isExpanded, numberOfLinesWhenCollapsed }: Props) {
  const lines = useLines();
  const { titleFontSize, lineHeight, onTitleTextLayout } = useTitleFontSizeByLines(title, isExpanded);
  return (
    <Text
      variant="headline"
      fontSize={titleFontSize}
      lineHeight={lineHeight}
      numberOfLines={isExpanded ? undefined : lines(numberOfLinesWhenCollapsed)}
      onLayout={onTitleTextLayout}
    >
      {title}
    </Text>
  );
}
