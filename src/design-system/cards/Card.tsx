import { Box, type BoxProps, theme } from '../theme';
import { CardContent } from './CardContent';
import { CardMedia } from './CardMedia';
import { type CardOrientation, CardOrientationContext } from './cardOrientation';

export type CardProps = BoxProps & { orientation?: CardOrientation };

function CardFrame({ orientation = 'vertical', style, ...box }: CardProps) {
  return (
    <CardOrientationContext value={orientation}>
      <Box
        flexDirection={orientation === 'vertical' ? 'column' : 'row'}
        alignItems="stretch"
        backgroundColor="white"
        borderRadius={8}
        overflow="hidden"
        style={[{ boxShadow: theme.elevations[2] }, style]}
        {...box}
      />
    </CardOrientationContext>
  );
}

export const Card = Object.assign(CardFrame, { Media: CardMedia, Content: CardContent });
