import { shadesOf } from './colours';
import { filled, frame } from './frame';
import { letter } from './lettering';
import { WHITE } from './motifs/paints';

const SIZE = 256;

const ornaments = [
  (colour: string) => `<path d="M256 120V256H120A136 136 0 0 1 256 120Z" fill="${colour}" opacity=".7"/>`,
  (colour: string) => `<circle cx="128" cy="128" r="102" fill="${colour}" opacity=".55"/>`,
  (colour: string) => `<path d="M0 256L256 0V256Z" fill="${colour}" opacity=".45"/>`,
  (colour: string) => `<path d="M0 176C70 140 150 220 256 168V256H0Z" fill="${colour}" opacity=".6"/>`,
];

/** A brand's sign: one or two letters on its colour. */
export function drawLogo(colour: string, letters: string): string {
  const shades = shadesOf(colour);
  const fontSize = [...letters].length === 1 ? 190 : 132;
  const { path, width } = letter(letters, fontSize);
  const place = `translate(${(SIZE - width) / 2} ${SIZE / 2 + fontSize * 0.35})`;
  return frame(letters, SIZE, SIZE, shades, [
    filled(SIZE, SIZE),
    ornaments[parseInt(colour, 16) % ornaments.length]?.(shades.dark) ?? '',
    `<path transform="${place}" d="${path}" fill="${shades.isLight ? shades.ink : WHITE}"/>`,
  ]);
}
