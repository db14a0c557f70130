import { useLines } from '@/cards';
import { Text, useFontScale, useRecyclingState } from '@/design-system';

const SHORT = { fontSize: 18, lineHeight: 26 };
const LONG = { fontSize: 14, lineHeight: 22 };

interface Props {
  title: string;
  isExpanded: boolean;
  numberOfLinesWhenCollapsed: number;
}

/** A title that needs three lines or more is written smaller while its card is open. */
export function BenefitCardTitle({ title, isExpanded, numberOfLinesWhenCollapsed }: Props) {
  const fontScale = useFontScale();
  const lines = useLines();
  const [isLong, setIsLong] = useRecyclingState(false, [title]);
  const size = isExpanded && isLong ? LONG : SHORT;
  return (
    <Text
      variant="headline"
      {...size}
      numberOfLines={isExpanded ? undefined : lines(numberOfLinesWhenCollapsed)}
      onLayout={({ nativeEvent }) => {
        if (Math.round(nativeEvent.layout.height / (size.lineHeight * fontScale)) >= 3) setIsLong(true, true);
      }}
    >
      {title}
    </Text>
  );
}
