import { Box, type BoxProps } from '../theme';
import { useCardOrientation } from './cardOrientation';

const padding = {
  vertical: { paddingHorizontal: 's2', paddingTop: 's4', paddingBottom: 's2' },
  horizontal: { paddingHorizontal: 's4', paddingVertical: 's2', justifyContent: 'center' },
} as const;

/** The text area of a card. */
export function CardContent(props: BoxProps) {
  const isVertical = useCardOrientation() === 'vertical';
  return (
    <Box
      flex={1}
      minWidth={0}
      gap="s1"
      backgroundColor="white"
      {...padding[isVertical ? 'vertical' : 'horizontal']}
      {...props}
    />
  );
}
