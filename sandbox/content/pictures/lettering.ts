import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Words as outlines of the app's own typeface: a picture shown in an `<img>` can load no font,
 * and the ones installed differ from machine to machine.
 */
const file = readFileSync(
  join(__dirname, '../../../node_modules/@expo-google-fonts/outfit/700Bold/Outfit_700Bold.ttf'),
);

const tables = new Map<string, number>();
for (let entry = 12; entry < 12 + file.readUInt16BE(4) * 16; entry += 16) {
  tables.set(file.toString('latin1', entry, entry + 4), file.readUInt32BE(entry + 8));
}
const at = (table: string) => tables.get(table) ?? 0;

const unitsPerEm = file.readUInt16BE(at('head') + 18);
const hasLongOffsets = file.readInt16BE(at('head') + 50) === 1;
const widthCount = file.readUInt16BE(at('hhea') + 34);

interface Segment {
  first: number;
  last: number;
  delta: number;
  /** Where the segment's glyph numbers stand; 0 when they follow from `delta` alone. */
  numbers: number;
}

function readSegments(): Segment[] {
  const cmap = at('cmap');
  for (let entry = cmap + 4; entry < cmap + 4 + file.readUInt16BE(cmap + 2) * 8; entry += 8) {
    const start = cmap + file.readUInt32BE(entry + 4);
    if (file.readUInt16BE(start) !== 4) continue;
    const size = file.readUInt16BE(start + 6);
    return Array.from({ length: size / 2 }, (_, index) => {
      const last = start + 14 + index * 2;
      const offsetAt = last + 2 + size * 3;
      const offset = file.readUInt16BE(offsetAt);
      return {
        first: file.readUInt16BE(last + 2 + size),
        last: file.readUInt16BE(last),
        delta: file.readUInt16BE(last + 2 + size * 2),
        numbers: offset === 0 ? 0 : offsetAt + offset,
      };
    });
  }
  throw new Error('The typeface has no table of characters that this reader knows.');
}

const segments = readSegments();

function glyphOf(character: string): number {
  const code = character.codePointAt(0) ?? 0;
  const segment = segments.find(({ last }) => code <= last);
  if (!segment || code < segment.first) return 0;
  const number = segment.numbers === 0 ? code : file.readUInt16BE(segment.numbers + (code - segment.first) * 2);
  return number === 0 ? 0 : (number + segment.delta) & 0xffff;
}

const widthOf = (glyph: number) => file.readUInt16BE(at('hmtx') + Math.min(glyph, widthCount - 1) * 4);

interface Point {
  x: number;
  y: number;
  isOnCurve: boolean;
}

function contoursOf(glyph: number): Point[][] {
  const offset = (index: number) =>
    hasLongOffsets ? file.readUInt32BE(at('loca') + index * 4) : file.readUInt16BE(at('loca') + index * 2) * 2;
  if (offset(glyph) === offset(glyph + 1)) return [];
  const start = at('glyf') + offset(glyph);
  const count = file.readInt16BE(start);
  return count < 0 ? joinedContours(start + 10) : plainContours(start + 10, count);
}

/** An accented letter: other glyphs, each moved to its place. */
function joinedContours(start: number): Point[][] {
  const contours: Point[][] = [];
  for (let at = start, flags = 0x20; flags & 0x20;) {
    flags = file.readUInt16BE(at);
    const glyph = file.readUInt16BE(at + 2);
    const hasWords = Boolean(flags & 1);
    const dx = hasWords ? file.readInt16BE(at + 4) : file.readInt8(at + 4);
    const dy = hasWords ? file.readInt16BE(at + 6) : file.readInt8(at + 5);
    at += hasWords ? 8 : 6;
    if (flags & 0x08) at += 2;
    if (flags & 0x40) at += 4;
    if (flags & 0x80) at += 8;
    contours.push(
      ...contoursOf(glyph).map((points) => points.map((point) => ({ ...point, x: point.x + dx, y: point.y + dy }))),
    );
  }
  return contours;
}

function plainContours(start: number, count: number): Point[][] {
  const ends = Array.from({ length: count }, (_, index) => file.readUInt16BE(start + index * 2));
  const total = (ends.at(-1) ?? -1) + 1;
  let at = start + count * 2;
  at += 2 + file.readUInt16BE(at);

  const flags: number[] = [];
  while (flags.length < total) {
    const flag = file.readUInt8(at++);
    const times = flag & 8 ? file.readUInt8(at++) + 1 : 1;
    for (let index = 0; index < times; index++) flags.push(flag);
  }
  const readAxis = (isShort: number, isSameOrPositive: number) => {
    let value = 0;
    return flags.map((flag) => {
      if (flag & isShort) value += flag & isSameOrPositive ? file.readUInt8(at++) : -file.readUInt8(at++);
      else if (!(flag & isSameOrPositive)) {
        value += file.readInt16BE(at);
        at += 2;
      }
      return value;
    });
  };
  const xs = readAxis(0x02, 0x10);
  const ys = readAxis(0x04, 0x20);
  const points = flags.map((flag, index) => ({ x: xs[index] ?? 0, y: ys[index] ?? 0, isOnCurve: Boolean(flag & 1) }));
  return ends.map((end, index) => points.slice((ends[index - 1] ?? -1) + 1, end + 1));
}

const middle = (a: Point, b: Point): Point => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2, isOnCurve: true });

/** Between two points off the curve the typeface leaves out the one on it. */
function withAllPoints(contour: Point[]): Point[] {
  const full = contour.flatMap((point, index) => {
    const before = contour.at(index - 1) ?? point;
    return point.isOnCurve || before.isOnCurve ? [point] : [middle(before, point), point];
  });
  const first = full.findIndex((point) => point.isOnCurve);
  return [...full.slice(first), ...full.slice(0, first)];
}

export interface Lettering {
  /** Data of an SVG path; the baseline begins at 0, 0. */
  path: string;
  width: number;
}

export function letter(text: string, size: number): Lettering {
  const scale = size / unitsPerEm;
  let left = 0;
  let path = '';
  for (const character of text) {
    const glyph = glyphOf(character);
    const place = ({ x, y }: Point) => `${((left + x) * scale).toFixed(1)} ${(-y * scale).toFixed(1)}`;
    for (const contour of contoursOf(glyph)) {
      const [start, ...rest] = withAllPoints(contour);
      if (!start) continue;
      path += `M${place(start)}`;
      for (const point of [...rest, start]) {
        path += point.isOnCurve ? `${path.endsWith('~') ? ' ' : 'L'}${place(point)}` : `Q${place(point)}~`;
      }
      path += 'Z';
    }
    left += widthOf(glyph);
  }
  return { path: path.replaceAll('~', ''), width: left * scale };
}

/** The largest size, up to `size`, at which the text is no wider than `width`. */
export function letterWithin(text: string, size: number, width: number): Lettering & { size: number } {
  const wanted = letter(text, size);
  if (wanted.width <= width) return { ...wanted, size };
  const smaller = (size * width) / wanted.width;
  return { ...letter(text, smaller), size: smaller };
}
