import { processColor } from 'react-native';

function channels(color: string): [red: number, green: number, blue: number] | undefined {
  const packed = processColor(color);
  // Android packs the colour into a signed number: mask each part after shifting.
  if (typeof packed === 'number') return [(packed >> 16) & 255, (packed >> 8) & 255, packed & 255];
  if (!color.startsWith('rgb')) return undefined;
  const [red = NaN, green = NaN, blue = NaN] = color
    .replace(/[^\d,]/g, '')
    .split(',')
    .map(Number);
  return [red, green, blue];
}

/** Tells whether dark text suits the colour; null when it can't be read. */
export function isColorLight(color?: string | null): boolean | null {
  const parts = color ? channels(color) : undefined;
  if (!parts) return null;
  const [red, green, blue] = parts;
  return (0.299 * red + 0.587 * green + 0.114 * blue) / 255 > 0.55;
}
