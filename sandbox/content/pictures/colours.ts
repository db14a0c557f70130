interface Hsl {
  h: number;
  s: number;
  l: number;
}

function toHsl(colour: string): Hsl {
  const [r = 0, g = 0, b = 0] = [0, 2, 4].map((at) => parseInt(colour.slice(at, at + 2), 16) / 255);
  const most = Math.max(r, g, b);
  const range = most - Math.min(r, g, b);
  const l = most - range / 2;
  if (range === 0) return { h: 0, s: 0, l };
  const turn = most === r ? (g - b) / range : most === g ? (b - r) / range + 2 : (r - g) / range + 4;
  return { h: (turn * 60 + 360) % 360, s: range / (1 - Math.abs(2 * l - 1)), l };
}

/** How bright the eye finds a colour, from 0 to 1: yellow far more than blue. */
function brightnessOf(colour: string) {
  const [r = 0, g = 0, b = 0] = [0, 2, 4].map((at) => parseInt(colour.slice(at, at + 2), 16) / 255);
  return 0.3 * r + 0.59 * g + 0.11 * b;
}

const between = (low: number, value: number, high: number) => Math.min(high, Math.max(low, value));

/** As "#rrggbb": not everything that draws SVG knows the newer ways to write a colour. */
function toCss({ h, s, l }: Hsl): string {
  const lightness = between(0, l, 1);
  const reach = between(0, s, 1) * Math.min(lightness, 1 - lightness);
  const channel = (offset: number) => {
    const sector = (offset + h / 30 + 24) % 12;
    const share = lightness - reach * Math.max(-1, Math.min(sector - 3, 9 - sector, 1));
    return Math.round(share * 255)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`;
}

/** Shades that go with a colour: lighter ones lean to its warm side, darker ones to its cool side, as light does. */
export function shadesOf(colour: string) {
  const base = toHsl(colour);
  const isWarm = base.h < 70 || base.h > 300;
  const lean = isWarm ? -1 : 1;
  const shade = (l: number, s = 0, turn = 0): string =>
    toCss({ h: base.h + turn * lean, s: base.s === 0 ? 0 : base.s + s, l });
  return {
    isLight: brightnessOf(colour) > 0.66,
    /** Readable on a light colour. */
    ink: shade(0.2, 0, 8),
    base: toCss(base),
    deep: shade(base.l * 0.6, 0, 10),
    dark: shade(base.l - 0.09, 0, 6),
    bright: shade(between(0.3, base.l + 0.12, 0.8), 0.04, -10),
    soft: shade(between(0.6, base.l + 0.34, 0.9), 0, -14),
    pale: shade(0.93, 0, -14),
    /** Across the colour circle, for the few small things that should catch the eye. */
    spark: toCss({ h: base.h + 165, s: 0.85, l: 0.72 }),
  };
}

export type Shades = ReturnType<typeof shadesOf>;
