/** The lines are drawn on a canvas of 40 by 40. */
const CENTRE = 20;
const INNER_RADIUS = 14;
const OUTER_RADIUS = 18;

/** Clockwise from three o'clock, in degrees. */
const DIRECTIONS = [210, 270, 330, 30, 90, 150];

/** The lines that fly off a heart: where each starts, and the way it goes at full length. */
export const burstLines = DIRECTIONS.map((degrees) => {
  const x = Math.cos((degrees * Math.PI) / 180);
  const y = Math.sin((degrees * Math.PI) / 180);
  const way = OUTER_RADIUS - INNER_RADIUS;
  return { x: CENTRE + INNER_RADIUS * x, y: CENTRE + INNER_RADIUS * y, dx: way * x, dy: way * y };
});

export type BurstLine = (typeof burstLines)[number];
