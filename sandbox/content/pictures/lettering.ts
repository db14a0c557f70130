import { readFileSync } from 'node:fs';

import { parse } from 'opentype.js';

/**
 * Words as outlines of the app's own typeface: a picture shown in an `<img>` can load no font,
 * and the ones installed differ from machine to machine.
 */
const { buffer } = new Uint8Array(
  readFileSync(require.resolve('@expo-google-fonts/outfit/700Bold/Outfit_700Bold.ttf')),
);
const typeface = parse(buffer);

export interface Lettering {
  /** Data of an SVG path; the baseline begins at 0, 0. */
  path: string;
  width: number;
}

/** Sign by sign: the package refuses to join letters as this typeface wants it. */
export function letter(text: string, size: number): Lettering {
  let width = 0;
  const outlines = Array.from(text, (sign) => {
    const glyph = typeface.charToGlyph(sign);
    const outline = glyph.getPath(width, 0, size).toPathData(1);
    width += ((glyph.advanceWidth ?? 0) * size) / typeface.unitsPerEm;
    return outline;
  });
  return { path: outlines.join(''), width };
}

/** The largest size, up to `size`, at which the text is no wider than `width`. */
export function letterWithin(text: string, size: number, width: number): Lettering & { size: number } {
  const wanted = letter(text, size);
  if (wanted.width <= width) return { ...wanted, size };
  const smaller = (size * width) / wanted.width;
  return { ...letter(text, smaller), size: smaller };
}
