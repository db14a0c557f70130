import { theme } from '@/design-system';

const { s4, s5, s6, s8 } = theme.spacing;

export const ID_CARD_MAX_WIDTH = 500;
const ID_CARD_ASPECT_RATIO = 0.78;

const AVATAR_DIAMETER = 140;

/** The front has room for its texts from this width on. On a narrower card it's drawn smaller. */
const FULL_FRONT_WIDTH = 326;

/** The canvas is larger than the card: shadow and perspective need room around it. */
const HORIZONTAL_PADDING = s8 + s6;
const PADDING_ABOVE = s6 + s6 + s4;
const PADDING_BELOW = s6 + s6 + s5;

/**
 * Where everything on the card lies, for the drawing and for the touch areas over it. Positions count from the card's
 * top left corner, in points.
 */
export function computeIdCardLayout(availableWidth: number) {
  const width = Math.min(availableWidth, ID_CARD_MAX_WIDTH) - 2 * s8;
  const height = width / ID_CARD_ASPECT_RATIO;
  const codeBlockY = height / 3 - 10;
  const scale = Math.min(1, width / FULL_FRONT_WIDTH);
  const frontWidth = width / scale;
  return {
    canvas: {
      width: width + 2 * HORIZONTAL_PADDING,
      height: height + PADDING_ABOVE + PADDING_BELOW,
      horizontalPadding: HORIZONTAL_PADDING,
      verticalPadding: PADDING_ABOVE,
    },
    card: { width, height },
    /** In points of its own, which `scale` turns into the card's. */
    front: {
      scale,
      width: frontWidth,
      avatar: { x: frontWidth / 2 - AVATAR_DIAMETER / 2, y: 88, diameter: AVATAR_DIAMETER },
      /** Unlike the avatar's, this position is that of the centre. */
      editPhoto: { x: frontWidth / 2 + 53, y: 211, diameter: 40 },
    },
    back: { codeBlockY, codeBlockAbsoluteTop: PADDING_ABOVE + codeBlockY },
  };
}

export type IdCardLayout = ReturnType<typeof computeIdCardLayout>;
