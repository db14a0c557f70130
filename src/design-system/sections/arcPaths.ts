/** Curvature 0 gives the flattest arc, 1 half a circle. */
export function calculateArcRadius(width: number, curvature: number) {
  const bend = Math.min(Math.max(curvature, 0), 1);
  return 10 * width - (10 * width - width / 2) * bend;
}

/** Everything below an arc that bows downward from the top corners. */
export function arcPath(width: number, height: number, curvature: number) {
  const radius = calculateArcRadius(width, curvature);
  return `M0 0A${radius} ${radius} 0 0 0 ${width} 0V${height}H0Z`;
}

/** With the even-odd rule only the lens between the top edge and the arc. */
export const invertedArcPath = (width: number, height: number, curvature: number) =>
  `M0 0H${width}V${height}H0Z${arcPath(width, height, curvature)}`;
