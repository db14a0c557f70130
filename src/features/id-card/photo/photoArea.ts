import type { IdCardLayout } from '../idCardLayout';

/** Over the whole avatar while there is no photo, then over the button on its rim. */
export function getPhotoHitRect({ canvas, front }: IdCardLayout, hasPhoto: boolean) {
  const { x, y, diameter } = hasPhoto ? front.editPhoto : front.avatar;
  const toCorner = hasPhoto ? diameter / 2 : 0; // the button's place is that of its centre
  const { scale } = front;
  return {
    start: canvas.horizontalPadding + scale * (x - toCorner),
    top: canvas.verticalPadding + scale * (y - toCorner),
    width: scale * diameter,
    height: scale * diameter,
  };
}
