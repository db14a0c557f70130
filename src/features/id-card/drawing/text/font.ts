import { type SkFont, type SkParagraph, Skia, TextAlign } from '@shopify/react-native-skia';
import { useState } from 'react';

import { FALLBACK, type FaceName, getProvider, typefaces } from './typefaces';

type Weight<Family extends string> = FaceName extends infer Name
  ? Name extends `${Family} ${infer Weight}`
    ? Weight
    : never
  : never;

type FontRequest = { size: number } & (
  { fontFamily: 'Quorvex'; fontWeight: Weight<'Quorvex'> } | { fontFamily: 'Inter'; fontWeight: Weight<'Inter'> }
);

export interface CanvasFont {
  name: FaceName;
  size: number;
  letters: SkFont;
}

function makeLetters(name: FaceName, size: number) {
  const letters = Skia.Font(typefaces.get(name), size);
  // The card is never drawn straight, so letters must not snap to pixels.
  letters.setSubpixel(true);
  letters.setLinearMetrics(true);
  return letters;
}

/** Letters of the app for the canvas, in one size. */
export function useFont({ fontFamily, fontWeight, size }: FontRequest): CanvasFont {
  const name = `${fontFamily} ${fontWeight}` as FaceName;
  const [letters] = useState(() => makeLetters(name, size));
  return { name, size, letters };
}

/** A text with its measures, in points. */
export interface Line {
  text: string;
  font: CanvasFont;
  width: number;
  /** Only for a text with letters that the font lacks, or of several lines. */
  paragraph?: SkParagraph;
}

/** Wider than any line, so that none is broken. */
const ENDLESS = 100_000;

/** Finds and joins letters of all scripts, but costs more than plain text. */
function paragraphOf(text: string, { name, size }: CanvasFont, width = ENDLESS, linePitch = size) {
  const look = { fontSize: size, heightMultiplier: linePitch / size, color: Skia.Color('black') };
  const paragraph = Skia.ParagraphBuilder.Make({ textAlign: TextAlign.Center }, getProvider())
    .pushStyle({ fontFamilies: [name, FALLBACK], ...look })
    .addText(text)
    .build();
  paragraph.layout(width);
  return paragraph;
}

export function lineOf(text: string, font: CanvasFont): Line {
  const isComplete = !font.letters.getGlyphIDs(text).includes(0);
  if (isComplete) return { text, font, width: font.letters.getTextWidth(text) };
  const paragraph = paragraphOf(text, font);
  return { text, font, paragraph, width: paragraph.getLongestLine() };
}

/** A text in as many lines as it needs, below each other's middle. Not every language breaks between words. */
export const linesOf = (text: string, font: CanvasFont, width: number, linePitch: number): Line => ({
  text,
  font,
  width,
  paragraph: paragraphOf(text, font, width, linePitch),
});

/** From the top of the capitals to the foot of a "g". The same for all texts, so that nothing moves with a name. */
export const heightOf = ({ text, font }: Line) => (text ? 0.9 * font.size : 0);
