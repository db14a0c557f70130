import { Image, type ImageProps, IMAGE_SIZES } from '../image';
import { Box, type BoxProps } from '../theme';
import { useCardOrientation } from './cardOrientation';

export type CardMediaProps = BoxProps &
  Pick<ImageProps, 'source' | 'contentFit'> & {
    /** Ignored when there is a `source`. */
    imageUrl?: string;
  };

/** The picture of a card, with its children over it. */
export function CardMedia({ imageUrl, source, contentFit, aspectRatio, children, ...area }: CardMediaProps) {
  const usualRatio = useCardOrientation() === 'vertical' ? 4 / 3 : 1;
  return (
    // With a width of its own, it's as high as the card.
    <Box aspectRatio={aspectRatio ?? (area.width === undefined ? usualRatio : undefined)} {...area}>
      <Image
        source={source ?? (imageUrl ? [{ uri: imageUrl, width: IMAGE_SIZES.medium3x }] : undefined)}
        contentFit={contentFit}
        placeholder={{ preset: 'generic' }}
        accessibilityIgnoresInvertColors
        accessibilityHint="Card media"
        style={{ width: '100%', height: '100%' }}
      />
      {children}
    </Box>
  );
}
