import { type AnimatedProp, type Color, Group, Paragraph, Rect, Text as Letters } from '@shopify/react-native-skia';

import type { Line } from './font';

interface LineProps {
  line: Line;
  color: AnimatedProp<Color>;
  x: number;
  /** Of the first baseline. */
  y: number;
}

/** A paragraph has a colour of its own and heeds no opacity, so its colour is poured over it. */
function ColouredParagraph({ line, color, x, y }: LineProps) {
  const { paragraph, width, font } = line;
  if (!paragraph) return null;
  const top = y - (paragraph.getLineMetrics()[0]?.baseline ?? font.size);
  const margin = font.size;
  return (
    <Group layer>
      {/* It's laid out anew, and a rounded width must not break it. */}
      <Paragraph paragraph={paragraph} x={x} y={top} width={width + 1} />
      <Rect
        x={x - margin}
        y={top - margin}
        width={width + 2 * margin}
        height={paragraph.getHeight() + 2 * margin}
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

/** Mostly one line of text. */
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
