import { type AnimatedProp, type Color, Glyphs, vec } from '@shopify/react-native-skia';

import { type CanvasFont, lineOf } from '../text/font';
import { Text } from '../text/Text';

const SPACE_BETWEEN = 3;

interface Props {
  code: string;
  font: CanvasFont;
  color: AnimatedProp<Color>;
  /** Of the baseline. */
  y: number;
}

/** The code in spaced letters, in the middle of the card. */
export function CodeText({ code, font, color, y }: Props) {
  const line = lineOf(code, font);
  if (line.paragraph) return <Text line={line} color={color} y={y} isCentred />;

  const ids = font.letters.getGlyphIDs(code);
  const widths = font.letters.getGlyphWidths(ids);
  const total = line.width + SPACE_BETWEEN * (ids.length - 1);
  const starts = widths.map((_, index) =>
    widths.slice(0, index).reduce((start, width) => start + width + SPACE_BETWEEN, -total / 2),
  );
  const glyphs = ids.map((id, index) => ({ id, pos: vec(starts[index], 0) }));
  return <Glyphs font={font.letters} glyphs={glyphs} color={color} x={0} y={y} />;
}
