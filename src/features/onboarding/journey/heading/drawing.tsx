import { Outfit_800ExtraBold } from '@expo-google-fonts/outfit/800ExtraBold';
import {
  Canvas,
  Paragraph,
  type SkPaint,
  type SkTypefaceFontProvider,
  Skia,
  TextDirection,
  loadData,
} from '@shopify/react-native-skia';

import { theme } from '@/design-system';
import { getReadingDirection } from '@/locales';

import type { TextRun } from '../document/journeyDocument';
import { FONT_SIZE } from './fontSize';

const FAMILY = 'quorvex';

/** White behind the lower part of each line's letters, up to their feet. */
const BAND = `
uniform float lineHeight;
half4 main(float2 point) {
  return mod(point.y + 7, lineHeight) > lineHeight / 2 ? half4(1) : half4(0);
}`;

const style = {
  color: Skia.Color('black'),
  fontFamilies: [FAMILY],
  fontSize: FONT_SIZE,
  heightMultiplier: 1,
  shadows: [{ color: Skia.Color(theme.colors.white), offset: { x: 0, y: 2 }, blurRadius: 0 }],
};

let letters: SkTypefaceFontProvider | undefined;
let band: SkPaint | undefined;

function layOut(text: TextRun[], width: number) {
  const textDirection = getReadingDirection() === 'rtl' ? TextDirection.RTL : TextDirection.LTR;
  const builder = Skia.ParagraphBuilder.Make({ textDirection }, letters);
  for (const run of text)
    builder
      .pushStyle(style, undefined, run.highlight ? band : undefined)
      .addText(run.text)
      .pop();
  const paragraph = builder.build();
  paragraph.layout(width);
  return paragraph;
}

function DrawnHeading({ text, width }: { text: TextRun[]; width: number }) {
  const paragraph = layOut(text, width);
  return (
    <Canvas style={{ width, height: paragraph.getHeight() }}>
      <Paragraph paragraph={paragraph} x={0} y={0} width={width} />
    </Canvas>
  );
}

export async function loadDrawnHeading() {
  const typeface = await loadData(Outfit_800ExtraBold, (data) => Skia.Typeface.MakeFreeTypeFaceFromData(data));
  const effect = Skia.RuntimeEffect.Make(BAND);
  if (!typeface || !effect) throw new Error('The heading lacks its letters or its band');
  letters = Skia.TypefaceFontProvider.Make();
  letters.registerFont(typeface, FAMILY);
  band = Skia.Paint();
  band.setShader(effect.makeShader([FONT_SIZE]));
  return DrawnHeading;
}
