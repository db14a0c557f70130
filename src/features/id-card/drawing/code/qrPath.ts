import { encode } from 'uqr';

/** Short values would make so small a code that the mark in its middle covers more than can be repaired. */
const SMALLEST_VERSION = 4;

const FINDER_SIZE = 7;

/** A square with a radius for each corner, clockwise from the top left one. */
function roundedSquare(x: number, y: number, side: number, radii: [number, number, number, number]) {
  const [topLeft, topRight, bottomRight, bottomLeft] = radii;
  const corner = (radius: number, dx: number, dy: number) =>
    radius ? `a${radius} ${radius} 0 0 1 ${dx * radius} ${dy * radius}` : '';
  return (
    `M${x + topLeft} ${y}H${x + side - topRight}${corner(topRight, 1, 1)}` +
    `V${y + side - bottomRight}${corner(bottomRight, -1, 1)}` +
    `H${x + bottomLeft}${corner(bottomLeft, -1, -1)}V${y + topLeft}${corner(topLeft, 1, -1)}z`
  );
}

const evenSquare = (x: number, y: number, side: number, radius: number) =>
  roundedSquare(x, y, side, [radius, radius, radius, radius]);

/** The three large squares by which a reader finds the code. */
const finder = (x: number, y: number) =>
  evenSquare(x, y, 7, 1.6) + evenSquare(x + 1, y + 1, 5, 1) + evenSquare(x + 2, y + 2, 3, 0.8);

/**
 * The code as one path of dark shapes for the even-odd rule, with the length of its side in modules. The middle stays
 * free: `clearShare` says how much of the side. Fails for a value that is too long.
 */
export function qrPath(value: string, clearShare: number) {
  const { data, size } = encode(value, { ecc: 'H', border: 0, minVersion: SMALLEST_VERSION });
  const farFinder = size - FINDER_SIZE;
  const clearStart = (size * (1 - clearShare)) / 2;
  const isClear = (place: number) => place + 1 > clearStart && place < size - clearStart;
  const isInFinder = (x: number, y: number) =>
    (x < FINDER_SIZE && (y < FINDER_SIZE || y >= farFinder)) || (x >= farFinder && y < FINDER_SIZE);
  const isDark = (x: number, y: number) => Boolean(data[y]?.[x]) && !isInFinder(x, y) && !(isClear(x) && isClear(y));

  let path = finder(0, 0) + finder(farFinder, 0) + finder(0, farFinder);
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) {
      if (!isDark(x, y)) continue;
      // Only corners that touch nothing are round, so that modules side by side have no gap.
      const round = (dx: number, dy: number) => (isDark(x + dx, y) || isDark(x, y + dy) ? 0 : 0.4);
      path += roundedSquare(x, y, 1, [round(-1, -1), round(1, -1), round(1, 1), round(-1, 1)]);
    }
  }
  return { path, size };
}
