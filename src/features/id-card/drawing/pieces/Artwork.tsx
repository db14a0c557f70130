import { type AnimatedProp, type Color, FillType, Path, type SkPath, Skia } from '@shopify/react-native-skia';

const drawn = new Map<string, SkPath>();

/** Read once: a text would be read anew for each picture that the canvas draws. A shape in a shape cuts a hole. */
export function artworkPath(artwork: string): SkPath {
  const known = drawn.get(artwork);
  if (known) return known;
  const shape = Skia.Path.MakeFromSVGString(artwork);
  if (!shape) throw new Error(`Not a path: ${artwork}`);
  const path = Skia.PathBuilder.Make().addPath(shape).setFillType(FillType.EvenOdd).build();
  drawn.set(artwork, path);
  return path;
}

export const Artwork = ({ path, color }: { path: string; color: AnimatedProp<Color> }) => (
  <Path path={artworkPath(path)} color={color} />
);
