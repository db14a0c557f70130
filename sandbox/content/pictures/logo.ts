import { shadesOf } from './colours';
import { frame } from './frame';
import { letter } from './lettering';
import { WHITE } from './motifs/paints';

const SIZE = 256;

/** Around the middle, and large enough for two letters. */
const emblems = [
  '<circle cx="128" cy="128" r="104"/>',
  '<rect x="28" y="28" width="200" height="200" rx="62"/>',
  '<path d="M128 20 222 74V182L128 236 34 182V74Z" stroke="url(#ground)" stroke-width="12" stroke-linejoin="round"/>',
  '<path d="M128 24A104 104 0 0 1 232 128V208A24 24 0 0 1 208 232H128A104 104 0 0 1 128 24Z"/>',
];

/** A brand's sign: one or two letters on its colour, within white, so that it stands out on pictures of that colour. */
export function drawLogo(colour: string, letters: string): string {
  const shades = shadesOf(colour);
  const fontSize = [...letters].length === 1 ? 148 : 106;
  const { path, width } = letter(letters, fontSize);
  const place = `translate(${(SIZE - width) / 2} ${SIZE / 2 + fontSize * 0.35})`;
  return frame(letters, SIZE, SIZE, shades, [
    `<rect width="${SIZE}" height="${SIZE}" fill="${WHITE}"/>`,
    `<g fill="url(#ground)">${emblems[parseInt(colour, 16) % emblems.length]}</g>`,
    `<path transform="${place}" d="${path}" fill="${shades.isLight ? shades.ink : WHITE}"/>`,
  ]);
}
