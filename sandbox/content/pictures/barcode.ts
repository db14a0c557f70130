import { encodePng } from './png';

/** Code 39: five bars and four gaps a sign, three of them wide. "1" is dark; a wide one takes two units. */
const SIGNS: Record<string, string> = {
  0: '101001101101',
  1: '110100101011',
  2: '101100101011',
  3: '110110010101',
  4: '101001101011',
  5: '110100110101',
  6: '101100110101',
  7: '101001011011',
  8: '110100101101',
  9: '101100101101',
  A: '110101001011',
  B: '101101001011',
  C: '110110100101',
  D: '101011001011',
  E: '110101100101',
  F: '101101100101',
  G: '101010011011',
  H: '110101001101',
  I: '101101001101',
  J: '101011001101',
  K: '110101010011',
  L: '101101010011',
  M: '110110101001',
  N: '101011010011',
  O: '110101101001',
  P: '101101101001',
  Q: '101010110011',
  R: '110101011001',
  S: '101101011001',
  T: '101011011001',
  U: '110010101011',
  V: '100110101011',
  W: '110011010101',
  X: '100101101011',
  Y: '110010110101',
  Z: '100110110101',
  '-': '100101011011',
  '.': '110010101101',
  ' ': '100110101101',
};
const EDGE = '100101101101';

const UNIT = 4;
const MARGIN = 10;
const HEIGHT = 200;

/** A till can read it. Signs that the code has no bars for are left out. */
export function drawBarcode(text: string) {
  const signs = [...text.toUpperCase()].flatMap((sign) => SIGNS[sign] ?? []);
  const bars = [EDGE, ...signs, EDGE].join('0');
  return encodePng((bars.length + MARGIN * 2) * UNIT, HEIGHT, (x, y) => {
    const isInside = y >= 24 && y < HEIGHT - 24;
    return isInside && bars[Math.floor(x / UNIT) - MARGIN] === '1' ? '#000000' : '#ffffff';
  });
}
