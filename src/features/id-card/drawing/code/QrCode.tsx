import { type AnimatedProp, type Color, Group, Path, Skia, FillType } from '@shopify/react-native-skia';

import { Logger } from '@/logging';

import { artworkPath } from '../pieces/Artwork';
import { ID_PATH } from '../pieces/artwork';
import { qrPath } from './qrPath';

interface Props {
  value: string;
  /** Of its side, in points. */
  size: number;
  color: AnimatedProp<Color>;
  /** Side of the square in the middle that the mark stands in. */
  logoAreaSize: number;
}

/** Nothing for a value that no code can hold: the printed one is left. */
function drawCode(value: string, clearShare: number) {
  try {
    const { path, size } = qrPath(value, clearShare);
    const shapes = Skia.Path.MakeFromSVGString(path);
    if (!shapes) return undefined;
    return { path: Skia.PathBuilder.Make().addPath(shapes).setFillType(FillType.EvenOdd).build(), size };
  } catch (error) {
    Logger.error('QrCode', 'The value doesn’t fit into a code', error);
    return undefined;
  }
}

/** A code for tills, with the card's mark in its middle. */
export function QrCode({ value, size, color, logoAreaSize }: Props) {
  const code = drawCode(value, logoAreaSize / size);
  if (!code) return null;
  const mark = artworkPath(ID_PATH);
  const { x, y, width, height } = mark.computeTightBounds();
  return (
    <>
      <Group transform={[{ scale: size / code.size }]}>
        <Path path={code.path} color={color} />
      </Group>
      <Group
        transform={[
          { translateX: size / 2 },
          { translateY: size / 2 },
          { scale: (0.7 * logoAreaSize) / Math.max(width, height) },
          { translateX: -x - width / 2 },
          { translateY: -y - height / 2 },
        ]}
      >
        <Path path={mark} color={color} />
      </Group>
    </>
  );
}
