import { type AnimatedProp, type Color, Group, Paragraph, Rect, Text as Letters } from '@shopify/react-native-skia';

import type { Line } from './font';

interface LineProps {
  line: Line;
  color: AnimatedProp<Color>;
  x: number;
  /** Of the baseline. */
  y: number;
}

/** A paragraph has a colour of its own and heeds no opacity, so its colour is poured over it. */
function ColouredParagraph({ line, color, x, y }: LineProps) {
  const { paragraph, width, font } = line;
  const baseline = paragraph?.getLineMetrics()[0]?.baseline ?? font.size;
  const margin = font.size;
  return (
    <Group layer>
      <Paragraph paragraph={paragraph ?? null} x={x} y={y - baseline} width={width + margin} />
      <Rect
        x={x - margin}
        y={y - baseline - margin}
        width={width + 2 * margin}
        height={4 * margin}
        color={color}
        blendMode="srcIn"
      />
    </Group>
  );
}

interface Props extends Omit<LineProps, 'x'> {
  x?: number;
  /** Has `x` name the middle of the line instead of its left end. */
  isCentred?: boolean;
  /** Room for the line. A longer one is drawn smaller, never broken. */
  fitWidth?: number;
}

/** One line of text. */
export function Text({ line, color, x = 0, y, isCentred = false, fitWidth = Infinity }: Props) {
  const place = { line, color, x: isCentred ? x - line.width / 2 : x, y };
  const scale = line.width > fitWidth ? fitWidth / line.width : 1;
  return (
    <Group transform={[{ scale }]}>
      {line.paragraph ? (
        <ColouredParagraph {...place} />
      ) : (
        <Letters text={line.text} font={line.font.letters} color={color} x={place.x} y={y} />
      )}
    </Group>
  );
}
